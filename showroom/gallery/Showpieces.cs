using Stage;
using Tricks.Older;
using Tricks.Solo;
using tricks.vesk;
using zyv.core.commands;

namespace Tricks.Gallery;

/// <summary>What <c>./play --show NAME</c> opens in place of the game, for those who build it.</summary>
internal static class Showpieces
{
    /// <summary>Scenes that show a part of the game on its own.</summary>
    private static readonly Dictionary<string, Func<SceneObject[]>> Parts = new()
    {
        ["controls"] = ControlGallery.Build,
        ["prompts"] = PromptGallery.Build,
        ["table"] = TableGallery.Build,
        ["cards"] = CardGallery.Build,
        ["chat"] = ChatGallery.Build,
        ["console"] = ConsoleGallery.Build,
    };

    /// <summary>Whole games, without the menus that lead to them.</summary>
    private static readonly Dictionary<string, Func<TricksMatchInitData>> Games = new()
    {
        ["match"] = Setups.Solo,
        ["match-for-two"] = Setups.PassAndPlay,
        ["tutorial"] = Setups.Tutorial,
    };

    /// <summary>The game with its older screens in its scenes.</summary>
    private static readonly Dictionary<string, Action> OlderGames = new()
    {
        ["older-menus"] = OlderGame.OpenMenus,
        ["older-news"] = OlderGame.OpenNews,
        ["older-table"] = OlderGame.OpenTable,
    };

    public static IReadOnlyCollection<string> SceneNames => Parts.Keys;

    public static IReadOnlyCollection<string> GameNames => Games.Keys;

    public static IReadOnlyCollection<string> OlderGameNames => OlderGames.Keys;

    /// <summary>What opens each of them.</summary>
    public static IReadOnlyDictionary<string, Action> ByName { get; } =
        ((string[])[.. SceneNames, .. GameNames, .. OlderGameNames]).ToDictionary(static name => name, static name => (Action)(() => Load(name)));

    public static void Load(string name)
    {
        if (OlderGames.TryGetValue(name, out var open))
        {
            open();
            return;
        }

        Managers.Start();
        if (Games.TryGetValue(name, out var setup))
        {
            CommandUtil.Execute(new PlayOrContinue(setup()));
            return;
        }

        Scenes.Register(name, Parts[name]);
        Scenes.Load(name);
    }
}
