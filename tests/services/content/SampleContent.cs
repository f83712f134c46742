using System.Text;

namespace Services;

/// <summary>Something to notice at the next start of the game: another motto below its name, a panel of further games, and one for the alert of the news.</summary>
internal static class SampleContent
{
    private const string Panel =
        """
        {
          "panel": "BroadcastTile",
          "words": { "title": "The winter parade begins", "text": "Six figures leave the tower and walk once round the square." },
          "picture": "parade",
          "link": "https://example.org/parade"
        }
        """;

    private const string Message = """{ "panel": "BroadcastTile", "words": { "title": "The clock is wound", "text": "All games wait for you." } }""";

    private const string Alert =
        """{ "panel": "BroadcastTile", "words": { "title": "Meanwhile", "text": "The computer is always awake." }, "picture": "parade" }""";

    public static (string Name, byte[] Content)[] Assets { get; } =
    [
        ("moregamespanel.json", Encoding.UTF8.GetBytes(Panel)),
        ("motdpanel.json", Encoding.UTF8.GetBytes(Message)),
        ("winding.json", Encoding.UTF8.GetBytes(Alert)),
        ("parade.webp", SampleNews.Pictures["samples/parade.webp"]),
    ];

    public static (string Name, byte[] Content)[] Localization { get; } = [("en_US.txt", "menu.motto = A winter duel of bells, keys and moons"u8.ToArray())];
}
