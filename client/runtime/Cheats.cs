using Stage;
using zyv.core.session;

namespace zyv.core;

/// <summary>
/// Where the input fields for cheats lead. This game has none that can be typed: every text is accepted and changes nothing.
/// </summary>
public class Cheats : Component
{
    /// <summary>Between several arguments in one text.</summary>
    [Authored]
    public char multipleCheatArgumentDelimiter = ';';

    /// <summary>How cheats for an account would reach the server.</summary>
    public IAccountSessionWriter? SessionWriter { get; private set; }

    public void RunCheat(string input)
    {
    }

    public void SetSessionWriter(IAccountSessionWriter writer) => SessionWriter = writer;
}
