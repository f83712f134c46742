/*
 * Builds a fixed news feed as JSON and supplies the pictures it names. Both come from one table:
 * each row becomes a tile of nested dictionaries, and its picture name becomes the path in the
 * feed and the key of the picture's bytes. The feeds are made once, when the class is initialised,
 * but the pictures are read from the assembly's resources each time they are asked for.
 */
using Vesk.json;

namespace Services;

/// <summary>Something to look at: an alert and eight tiles. Their pictures are figures of the game's own cards before their grounds.</summary>
internal static class SampleNews
{
    /// <summary>
    /// Static members are initialised from top to bottom, so this table must stay above News, and
    /// News and Alert above the feeds. Picture names must differ, because they become dictionary
    /// keys and a duplicate would throw.
    /// </summary>
    private static readonly (string Title, string Text, string Picture, bool IsLarge)[] Tiles =
    [
        ("The winter parade begins", "Six figures leave the tower and walk once round the square. Who is the first to greet them all?", "parade", true),
        ("Swans, explained", "Why losing a trick with a 1 is often the best thing that can happen.", "swans", false),
        ("Version 1.0", "Thank you for playing.", "quorl", false),
        ("Treasure week", "Every 7 is a point for whoever takes it.", "treasure", false),
        ("The Woodcutter's secret", "What to put under the deck, and when to keep it.", "woodcutter", false),
        ("The art of giving", "A Treasure that nobody wants makes the best present.", "gifts", false),
        ("Two Witches meet", "Alone in a trick, each is trump. Together, neither is.", "witches", false),
        ("Long live the Monarch", "Lead with her, and nobody may hold back.", "monarchs", false),
    ];

    private static readonly Dictionary<string, object>[] News = [.. Tiles.Select(static tile => Tile(tile.Title, tile.IsLarge, new()
    {
        ["typeName"] = "news",
        ["mainTitle"] = Words(tile.Title),
        ["mainDescription"] = Words(tile.Text),
        ["mainImageVertical"] = Picture(tile.Picture),
        ["mainImageHorizontal"] = Picture(tile.Picture),
        ["mainImageRectangle"] = Picture(tile.Picture),
        ["subPageTitle"] = Words(tile.Title),
        ["subPageDescription"] = Words(tile.Text),
        ["subPageImage"] = Picture(tile.Picture),
        ["urlButtonLink"] = $"https://example.org/{tile.Picture}",
    }))];

    private static readonly Dictionary<string, object> Alert = Tile("Winding", isLarge: false, new()
    {
        ["typeName"] = "alert",
        ["PrefabName"] = "Winding",
        ["subPageTitle"] = Words("No online games on Tuesday, 3 to 5 in the morning"),
        ["subPageDescription"] = Words("We are winding the clock. Games in progress are saved and wait for you."),
    });

    public static string Feed { get; } = FeedOf([Alert, .. News]);

    /// <summary>Opens at no start by itself, as an alert does that the player hasn't seen.</summary>
    public static string FeedWithoutAlert { get; } = FeedOf(News);

    /// <summary>
    /// Each call makes a new dictionary, so whoever gets one can add pictures without changing
    /// another's.
    /// </summary>
    public static Dictionary<string, byte[]> Pictures => Tiles.ToDictionary(static tile => FileOf(tile.Picture), static tile => Read(FileOf(tile.Picture)));

    private static string FeedOf(Dictionary<string, object>[] tiles) => JSON.ToJSON(new Dictionary<string, object> { ["tiles"] = tiles });

    private static Dictionary<string, object> Tile(string name, bool isLarge, Dictionary<string, object> type) => new()
    {
        ["id"] = name,
        ["properties"] = new Dictionary<string, object> { ["internalName"] = name, ["layout"] = isLarge ? "large" : "small", ["tileType"] = type },
    };

    private static Dictionary<string, object> Words(string text) => new() { ["bundle"] = new Dictionary<string, object> { ["en_US"] = text } };

    /// <summary>
    /// A picture is sent as a text that holds its path: "swans" becomes "samples/swans.webp" under
    /// "en_US" in a "bundle".
    /// </summary>
    private static Dictionary<string, object> Picture(string name) => Words(FileOf(name));

    /// <summary>
    /// The same path stands in the feed, keys the pictures and names the embedded resource, so a
    /// change here must fit the resource names too.
    /// </summary>
    private static string FileOf(string name) => $"samples/{name}.webp";

    private static byte[] Read(string file)
    {
        // The stream is null if no resource has this name, and the copy then throws. A new tile
        // therefore needs its picture embedded as well.
        using var stream = typeof(SampleNews).Assembly.GetManifestResourceStream(file)!;
        using var content = new MemoryStream();
        stream.CopyTo(content);
        return content.ToArray();
    }
}
