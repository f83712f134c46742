using System.Text;

namespace Services;

/// <summary>Something to notice at the next start of the game: another motto below its name, and a panel of further games.</summary>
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

    public static (string Name, byte[] Content)[] Assets { get; } =
        [("moregamespanel.json", Encoding.UTF8.GetBytes(Panel)), ("motdpanel.json", Encoding.UTF8.GetBytes(Message)), ("parade.webp", SampleNews.Pictures["samples/parade.webp"])];

    public static (string Name, byte[] Content)[] Localization { get; } = [("en_US.txt", "menu.motto = Fresh from the content server"u8.ToArray())];
}
