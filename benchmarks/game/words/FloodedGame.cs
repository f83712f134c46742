using marro;
using ravirorade.match.commands;
using ravirorade.menus;
using ravirorade.menus.prompts;
using ravirorade.settings;
using ravirorade.vesk.data;
using Services;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tests;
using Tricks.Menus;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;
using static Benchmarks.Soundness;

namespace Benchmarks.game;

/// <summary>The whole game, into whose fields and chats a text goes. Another player sends it too.</summary>
internal sealed class FloodedGame : IDisposable
{
    private const float SecondsToSettle = 0.5f;

    private readonly StandIn services = new(time: new HostClock());
    private readonly HeadlessGame game;
    private readonly Account mira;
    private readonly Peer bobby;
    private readonly PeerLobby lobby;

    public FloodedGame()
    {
        game = new HeadlessGame(skipsAnimations: true, open: Open);
        game.RunUntil(() => game.IsAtLandingMenu);
        Window = new PacedWindow(game.Host);
        mira = services.AddAccount("mira@example.org", "clockwork1", "Mirabelle");
        bobby = services.AddPeer("Bobby");
        lobby = bobby.EnterLobby();
    }

    public PacedWindow Window { get; }

    private HeadlessHost Host => game.Host;

    /// <summary>Those of the menus and prompts.</summary>
    public void PasteIntoFields(string text)
    {
        IPrompt[] forms =
        [
            new FeedbackPrompt(), new LoginPrompt(), new CreateAccountPrompt(""), new ForgotPasswordPrompt(""), new ChangePasswordPrompt(),
            new AddFriendPrompt(), new GamePasswordPrompt(), new ConfigureGamePrompt(),
        ];
        foreach (var form in forms)
            While(form, () => PasteIntoEach(text));
    }

    /// <summary>Bobby's line and the player's own come back from the lobby.</summary>
    public void ChatInLobby(string text)
    {
        Mira.LogIn(services.TokenOf(mira));
        Press("Play online");
        game.RunUntil(static () => Finder.FindOrThrow<ZOVLobbyGameProvider>().Initialized);
        While(new WaitingForPlayersPrompt(QuietLobby.Describe(QuietLobby.GameOf("Corvin"))), () => Chat(text, "the lobby", lobby.Chat));
        Host.Press(Key.Escape);
        game.RunUntil(() => game.IsAtLandingMenu);
    }

    public void ChatAtTable(string text)
    {
        Mira.LogIn(services.TokenOf(mira));
        var session = services.BeginGame(mira, bobby.Account, new() { ["victoryScore"] = "16" }, seed: 1);
        using var opposite = bobby.Play(session.GameID!);
        game.Run(new PlayVeskOnlineMatch(session, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0));
        game.RunToChoice();
        Press("Chat");
        Host.RunSeconds(SecondsToSettle);
        Chat(text, "the table", opposite.Chat);
        game.Leave(resign: true);
        game.RunUntil(() => game.IsAtLandingMenu);
    }

    public void ReadNews(string text)
    {
        Window.Doing = "opening the news";
        While(new DuzarozuvDetailsPrompt(new DataComposition(new BasicName("News"), new BasicDescription(text))), () =>
        {
            Window.Doing = "reading the news";
            Host.RunSeconds(SecondsToSettle);
            Check(OnScreen.Words.Any(words => words.Length >= text.Length), "the news aren't shown whole");
        });
    }

    public void CheckErrors() => Check(game.TakeErrors() is [], "errors were logged");

    public void Dispose()
    {
        Window.Dispose();
        lobby.Dispose();
        game.Dispose();
        services.Dispose();
    }

    private HeadlessHost Open(string folder)
    {
        var host = new HeadlessHost(folder: folder);
        host.Use(services);
        MainScene.Load();
        return host;
    }

    private void While(IPrompt prompt, Action isOpen)
    {
        var display = new DisplayGenericPrompt(ModalScopes.Find().Modal, prompt);
        CommandUtil.Execute(display);
        Host.RunSeconds(SecondsToSettle);
        isOpen();
        ((IDismissablePrompt)prompt).Dismiss();
        game.RunUntil(() => display.Completed);
    }

    private void Press(string words)
    {
        game.RunUntil(() => OnScreen.Control(words) is not null);
        Host.Click(OnScreen.Control(words)!);
    }

    private void PasteIntoEach(string text)
    {
        var fields = OnScreen.Controls.OfType<TextField>().ToList();
        Check(fields.Count > 0, "a form has no field");
        foreach (var field in fields)
            Paste(text, field);
    }

    private void Paste(string text, TextField field)
    {
        var name = $"\"{field.Placeholder!.Text}\"";
        Host.Click(field);
        (Window.Doing, Host.Clipboard.Text) = ($"pasting into {name}", text);
        Host.Press(Key.Control, Key.V);
        Host.RunSeconds(SecondsToSettle);
        Check(field.Text.Length > Math.Min(text.Length, 100), $"nothing was pasted into {name}");

        Window.Doing = $"typing into {name}";
        foreach (var place in (int[])[field.Text.Length, field.Text.Length / 2])
        {
            field.Caret = place;
            Host.Press(Key.Backspace);
            Host.Type("ab");
        }
    }

    /// <param name="text">Is said by both.</param>
    /// <param name="place">Where.</param>
    /// <param name="other">Lets Bobby say it.</param>
    private void Chat(string text, string place, Action<string> other)
    {
        PasteIntoEach(text);
        var chat = Finder.FindOrThrow<ChatProvider>();
        var lines = chat.Messages.Count;
        Window.Doing = $"chatting in {place}";
        Host.Press(Key.Enter);
        other(text);
        game.RunUntil(() => chat.Messages.Count == lines + 2);
        Host.RunSeconds(SecondsToSettle);
    }
}
