/*
 * Runs the whole game without a window and puts given texts into its forms, its lobby and table
 * chats and its news. The game gets its configuration from the pen friend, who also speaks in the
 * chats as the other player. Visits to the lobby and the table log in, do their work and return to
 * the landing menu, where the next one can begin. Window.Doing is set ahead of the steps, so that
 * it names what is going on at the time.
 */
using marro;
using ravirorade.match.commands;
using ravirorade.menus;
using ravirorade.menus.prompts;
using ravirorade.settings;
using ravirorade.vesk.data;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tests;
using Tricks.Menus;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;
using static Benchmarks.Soundness;

namespace Benchmarks.game;

/// <summary>The whole game, into whose fields and chats a text goes. Another player sends it too.</summary>
internal sealed class FloodedGame : IDisposable
{
    private const float SecondsToSettle = 0.25f;

    private readonly PenFriend friend = new();
    private readonly HeadlessGame game;

    public FloodedGame()
    {
        // Open needs the friend's configuration, and the friend exists already because field
        // initialisers run first. The window wraps the host only once the landing menu is there.
        game = new HeadlessGame(skipsAnimations: true, open: Open);
        game.RunUntil(() => game.IsAtLandingMenu);
        Window = new PacedWindow(game.Host);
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
        // The forms are all made beforehand but shown one at a time, as While returns only when
        // its prompt has completed.
        foreach (var form in forms)
            While(form, () => PasteIntoEach(text));
    }

    /// <summary>In the room of a host with such a name.</summary>
    public void ChatInLobby(LongText text)
    {
        EnterLobby();
        Window.Doing = "entering a room";
        // The room opens on top of the lobby and is dismissed by While, so LeaveLobby then has
        // only the lobby to leave.
        While(new WaitingForPlayersPrompt(QuietLobby.Describe(QuietLobby.GameOf(text.Text))), () => Chat(text, friend.SayInLobby));
        LeaveLobby();
    }

    /// <summary>Which tells at once what was said there before.</summary>
    public void VisitLobby()
    {
        EnterLobby();
        Host.RunSeconds(SecondsToSettle);
        LeaveLobby();
    }

    public void ChatAtTable(LongText text)
    {
        Mira.LogIn(friend.Token);
        Window.Doing = "going to the table";
        game.Run(new PlayVeskOnlineMatch(friend.SitDown(), isRejoin: false, ZOVMatchTypes.CasualType, retries: 0));
        // The match must have come to a choice before the chat is opened.
        game.RunToChoice();
        Press("Chat");
        Host.RunSeconds(SecondsToSettle);
        Chat(text, friend.SayAtTable);
        Window.Doing = "leaving the table";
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
            // Compares lengths only: some single text on the screen must be at least as long as
            // the news.
            Check(OnScreen.Words.Any(words => words.Length >= text.Length), "the news aren't shown whole");
        });
    }

    public void CheckErrors() => Check(game.TakeErrors() is [], "errors were logged");

    /// <summary>
    /// The reverse of the order in which they were made, so that the friend outlives the game that
    /// talks to it.
    /// </summary>
    public void Dispose()
    {
        Window.Dispose();
        game.Dispose();
        friend.Dispose();
    }

    private HeadlessHost Open(string folder)
    {
        var host = new HeadlessHost(folder: folder);
        // Goes before the scene is loaded, so that the game starts with this configuration.
        host.Use(friend.Configuration);
        MainScene.Load();
        return host;
    }

    private void EnterLobby()
    {
        Mira.LogIn(friend.Token);
        Window.Doing = "entering the lobby";
        Press("Play online");
        // The click only begins the way into the lobby. Its provider must be initialised before
        // anything is done there.
        game.RunUntil(static () => Finder.FindOrThrow<ZOVLobbyGameProvider>().Initialized);
    }

    private void LeaveLobby()
    {
        Host.Press(Key.Escape);
        game.RunUntil(() => game.IsAtLandingMenu);
    }

    /// <summary>
    /// Shows the prompt, lets it settle, runs the action, then dismisses it and waits until its
    /// command has completed. The prompt must also be an IDismissablePrompt, or the cast throws.
    /// </summary>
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
        // The control may still be on its way after the last step, so its coming is awaited before
        // the click.
        game.RunUntil(() => OnScreen.Control(words) is not null);
        Host.Click(OnScreen.Control(words)!);
    }

    private void PasteIntoEach(string text)
    {
        // The list is fixed before anything is typed, and an empty one fails the check instead of
        // passing with nothing tested.
        var fields = OnScreen.Controls.OfType<TextField>().ToList();
        Check(fields.Count > 0, "a form has no field");
        foreach (var field in fields)
            Paste(text, field);
    }

    /// <summary>
    /// Pastes by the keyboard as a player would, then edits at the end and in the middle. The field
    /// needs a placeholder, whose text names it in the messages.
    /// </summary>
    private void Paste(string text, TextField field)
    {
        var name = $"\"{field.Placeholder!.Text}\"";
        Host.Click(field);
        (Window.Doing, Host.Clipboard.Text) = ($"pasting into {name}", text);
        Host.Press(Key.Control, Key.V);
        Host.RunSeconds(SecondsToSettle);
        // An empty field is accepted only if it shows that it is full.
        Check(field.Text != "" || SaysThatItIsFull(field), $"nothing was pasted into {name}");

        Window.Doing = $"typing into {name}";
        // Both places are worked out before the typing changes the length: 10 letters give 10 and
        // then 5, and an empty field gives 0 twice.
        foreach (var place in (int[])[field.Text.Length, field.Text.Length / 2])
        {
            field.Caret = place;
            Host.Press(Key.Backspace);
            Host.Type("ab");
        }
        // Leaves none of the text on the clipboard for later steps.
        Host.Clipboard.Text = "";
    }

    /// <summary>A single letter may be too long for it.</summary>
    private static bool SaysThatItIsFull(TextField field) => field.transform.Find("Full")!.gameObject.IsActive;

    /// <summary>What both say comes back from the service.</summary>
    private void Chat(LongText text, Action<LongText> other)
    {
        PasteIntoEach(text.Text);
        var chat = Finder.FindOrThrow<ChatProvider>();
        // Counted before either side speaks. From 3 lines it waits for 5: the player's own and the
        // friend's.
        var lines = chat.Messages.Count;
        Window.Doing = $"chatting with {chat.Name}";
        Host.Press(Key.Enter);
        other(text);
        game.RunUntil(() => chat.Messages.Count == lines + 2);
        Host.RunSeconds(SecondsToSettle);
    }
}
