using Stage;
using Stage.UI;
using vorn.src.menus;

namespace ravirorade.menus;

/// <summary>Tells of something that concerns several games, and names them.</summary>
public sealed class GamesListErrorDialog : ErrorDialog
{
    [Authored] internal Label gameList = null!;

    public GamesListErrorDialog WithMessage(string message, IEnumerable<string> games)
    {
        WithMessage(message);
        (gameList.IsRaw, gameList.Text) = (true, string.Join('\n', games));
        return this;
    }
}
