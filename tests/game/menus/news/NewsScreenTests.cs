using Stage;
using Tricks;
using Vesk.json;
using zyv.core;
using zyv.core.commands;
using zyv.core.duzaRozuv;
using zyv.core.duzaRozuv.messages;
using ravirorade.menus.commands;
using ravirorade.menus.prompts;

namespace Tests;

public sealed class NewsScreenTests : WholeGameTest
{
    [Explicit("Leaves artifacts/pictures/news-*.png, to be looked at.")]
    [TestCase(1280, 800)]
    [TestCase(1024, 640)]
    public void Pictures(int width, int height)
    {
        BeforeEachStart = host => (host.Screen.Width, host.Screen.Height) = (width, height);
        foreach (var count in new[] { 0, 4, 8 })
        {
            Start();
            var managers = Finder.FindOrThrow<GameManagers>().gameObject;
            var provider = new DuzaRozuvProvider { requestOnStart = false };
            managers.Add(provider);
            Host.RunFrames(2);
            provider.handle(Feed(count));
            Host.RunUntil(() => provider.Initialized);
            CommandUtil.Execute(new RunLandingFlow());
            Host.RunSeconds(0.6f);
            SavePicture($"news-button-{count}");
            if (count == 0)
                Press("News");
            Await<DuzarozuvPrompt>();
            Host.RunSeconds(1);
            SavePicture($"news-{count}");
            if (count > 0)
            {
                Press("The winter parade begins");
                Await<DuzarozuvDetailsPrompt>();
                Host.RunSeconds(1);
                SavePicture($"news-details-{count}");
            }
            EndGame();
            BeforeEachStart = host => (host.Screen.Width, host.Screen.Height) = (width, height);
        }
    }

    private static DuzaRozuvFound Feed(int count)
    {
        if (count == 0)
            return new DuzaRozuvFound { Tiles = [] };
        List<string> tiles = [Tile("alert", "No online games on Tuesday, 3 to 5 in the morning", "We are winding the clock. Games in progress are saved and wait for you.")];
        (string, string)[] news =
        [
            ("The winter parade begins", "Six new challenges until the sixth of January. Who finishes three of them wins a table of frosted glass."),
            ("Swans, explained", "Why losing a trick with a 1 is often the best thing that can happen."),
            ("Version 1.0", "Thank you for playing."),
            ("Treasure week", "Every 7 counts twice."),
            ("The longest night", "Play until the bells ring."),
            ("A new hat", "The fourth suit comes back for a week, and with it the dark woods and all that lives there."),
            ("How we draw our cards", "A visit to the workshop."),
            ("Last summer's winners", "They tell how they did it."),
        ];
        for (var i = 0; i < count; i++)
            tiles.Add(Tile("news", news[i].Item1, news[i].Item2, i == 0 ? "large" : "small"));
        return JSON.Deserialize<DuzaRozuvFound>($$"""{"tiles":[{{string.Join(',', tiles)}}]}""")!;
    }

    private static string Tile(string type, string title, string text, string layout = "") => $$$"""
        {"id":"{{{title}}}","properties":{"internalName":"{{{title}}}","layout":"{{{layout}}}","tileType":{"typeName":"{{{type}}}",
        "mainTitle":{"token":"{{{title}}}"},"mainDescription":{"token":"{{{text}}}"},"subPageTitle":{"token":"{{{title}}}"},"subPageDescription":{"token":"{{{text}}}"},"urlButtonLink":"https://example.org"} } }
        """;
}
