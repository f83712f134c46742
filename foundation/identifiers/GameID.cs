/*
 * Separates game IDs at compile time, while TypedID compares by GUID alone.
 */
namespace Vesk.utils.ids;

/// <summary>Names a game, which is one match.</summary>
[Serializable]
public sealed class GameID : TypedID
{
    public static readonly GameID Empty = new(Guid.Empty);

    public GameID() : base(Guid.NewGuid()) { }
    /// <summary>
    /// Text that is no GUID throws a FormatException.
    /// </summary>
    public GameID(string id) : base(id) { }
    public GameID(Guid id) : base(id) { }

    public static TypedID CreateID(string guid) => new GameID(guid);
}
