/*
 * Drives a complete game through one online match and throws as soon as a promise is broken. The
 * constructor sets up the services, the road, both players and the first entry into the match;
 * Play then repeats one round per frame: change the weather, run the frame, let the player act.
 * Act chooses between answering at the table, deciding on a prompt and coming back from the menus.
 * Once the opponent has results and the player has seen the end, the chat and, where possible, the
 * tables are compared a last time.
 */
using Networking.selection.messages.outgoing;
using Networking.service;
using ravirorade.match.commands;
using ravirorade.vesk.data;
using Services;
using Stage;
using Stage.Drawing;
using Tests;
using Tricks.Menus;
using Vesk.game.messages.chat;
using Vesk.json;
using Vesk.messages.timer;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace Benchmarks.game;

/// <summary>
/// The whole game plays a match against a <see cref="Peer"/> over a <see cref="RoughRoad"/>, while connections are cut for up to a
/// minute. Whenever that takes the player off the table, the match is entered again.
/// </summary>
/// <remarks>It throws at the first promise that is broken. The seed decides the deal, the answers and the weather.</remarks>
internal sealed class StormyMatch : IDisposable
{
    /// <summary>In the host's time: the longest cut, and every time limit on the way back to the table.</summary>
    private const float Patience = 300;

    /// <summary>
    /// Shared with the weather, so one more draw in either class shifts all later ones and a seed
    /// then plays another match. The road draws from a generator of its own.
    /// </summary>
    private readonly Random random;
    private readonly RoughRoad road;
    private readonly Weather weather;
    private readonly StandIn services = new(time: new HostClock());
    private readonly Peer stranger;
    private readonly PeerMatch opposite;
    private readonly GameID id;
    /// <summary>
    /// Zero while no pause for thought is under way.
    /// </summary>
    private float thinksUntil;
    private float lastProgress;
    private int linesSaid;
    private bool wasToldWhy;
    /// <summary>
    /// The command that is bringing the player to the table; null once its outcome has been dealt
    /// with.
    /// </summary>
    private Command? entry;

    public StormyMatch(int seed, string folder)
    {
        (random, road) = (new Random(seed), new RoughRoad(seed));
        weather = new Weather(services, road, random);
        services.Reroute("match", road);
        Game = new HeadlessGame(folder, skipsAnimations: true, Open);
        Game.RunUntil(() => Game.IsAtLandingMenu);

        var player = services.AddAccount("mira@example.org", "clockwork1", "Mirabelle");
        Mira.LogIn(services.TokenOf(player));
        var opponent = services.AddPeer("Bobby");
        stranger = services.AddPeer("Evelyn");
        var session = services.BeginGame(player, opponent.Account, new() { ["victoryScore"] = "16" }, seed);
        id = session.GameID!;
        opposite = opponent.Play(id);
        Enter(new PlayVeskOnlineMatch(session, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0));
    }

    public HeadlessGame Game { get; }

    public int Cuts => weather.Cuts;

    /// <summary>How often the table went on with another connection.</summary>
    public int Reconnects => road.Reconnects;

    /// <summary>How often the player came back to the table from the menus.</summary>
    public int Returns { get; private set; }

    public int Comparisons { get; private set; }

    private HeadlessHost Host => Game.Host;

    /// <summary>
    /// Judged by the opponent's side, so it can be true while the player is still cut off and has
    /// seen no results.
    /// </summary>
    private bool IsOver => opposite.Results is not null;

    private static float Now => Clock.UnscaledTime;

    /// <summary>
    /// The table alone is not enough: while an entry is pending, its outcome has yet to be handled.
    /// </summary>
    private bool IsAtTable => Scenes.Find<VeskOnlineMatch>() is { enabled: true } && entry is null;

    public void Play()
    {
        while (!HasEnded())
        {
            // Entering, answering and deciding on a prompt each move lastProgress. A pause for
            // thought or a storm does not, so both have to fit into the 300 seconds.
            Require(Now - lastProgress < Patience, "the match has stood still for five minutes");
            Require(road.LostAnswer is null, road.LostAnswer!);
            // Once the match is decided, the network is mended before each frame, so that the
            // player can still reach the end of it.
            if (!IsOver)
                weather.Change(Host);
            else
                weather.Calm(Host);
            Host.RunFrames(1);
            Act();
        }
        // Comes before the early return, because the chat has to be right even if the player ended
        // up in the menus.
        CompareLines();
        if (Game.IsInMenus)
            return;

        // Results that were missed in a break lie on a table of this device.
        if (IsAtTable)
            CompareTables();
        Game.ConfirmResults();
    }

    /// <summary>
    /// The services go last, as the opponent and the game are both connected to them.
    /// </summary>
    public void Dispose()
    {
        opposite.Dispose();
        Game.Dispose();
        services.Dispose();
    }

    /// <summary>The player sees how it has ended, or has left before and knows why.</summary>
    private bool HasEnded() => IsOver && entry is null && (Game.IsAtLandingMenu
        || (Game.HasEnded && Game.Prompts.OfType<tricks.match.EndOfGamePrompt>().Any()));

    private void Act()
    {
        // Comes first, so that the conditions below already see that no entry is pending.
        if (entry is { Completed: true })
            EndEntry();
        var question = Game.Prompts.OfType<ConfirmOrDenyPrompt>().FirstOrDefault();
        // Noted before a prompt can be dismissed below, and kept until the next entry: ComeBack
        // relies on it later, when the prompt is gone.
        wasToldWhy |= question is not null || Game.Prompts.OfType<FlavoredDismissablePrompt>().Any();

        // While HasThought is still false at the table or in the menu, control falls through to
        // DismissPrompts, so prompts are closed during the pause.
        if (question is not null)
            DecideWhetherToReturn(question);
        else if (IsAtTable && Game.Choice is not null && HasThought(1))
            Answer();
        else if (Game.IsAtLandingMenu && entry is null && !IsOver && HasThought(10))
            ComeBack();
        else
            Game.DismissPrompts();
    }

    /// <summary>
    /// The first call draws a deadline and later calls wait for it: with 10 at second 100, a draw
    /// of 0.4 gives true from second 104 on, and the next call starts afresh. There is one deadline
    /// for all uses, so a pause begun in the menu goes on counting if the player is at the table
    /// meanwhile.
    /// </summary>
    private bool HasThought(float longest)
    {
        if (thinksUntil == 0)
            thinksUntil = Now + longest * random.NextSingle();
        if (Now < thinksUntil)
            return false;
        thinksUntil = 0;
        return true;
    }

    private void DecideWhetherToReturn(ConfirmOrDenyPrompt question)
    {
        if (!HasThought(10))
            return;
        lastProgress = Now;
        question.Resolve(random.OnceIn(2));
    }

    private void Answer()
    {
        lastProgress = Now;
        // Compared before this step sends anything, while the choice is still open.
        if (random.OnceIn(4))
            CompareTables();
        // The running number makes each line unique, without which CompareLines could not tell a
        // doubled line from one said twice.
        if (random.OnceIn(4))
            Finder.FindOrThrow<VeskMatch>().Write(new AddGameChat { Message = new GameChatMessage { Message = $"line {++linesSaid}" } });
        if (random.OnceIn(8))
            Provoke();
        var cards = Game.Choice!.AvailableSelections;
        // With three cards and MayAdvance, the index runs from 0 to 3, and 3 lies past the end: it
        // yields the default, which answers without a card.
        Game.Answer(cards.ElementAtOrDefault(random.Next(Game.Choice.MayAdvance ? cards.Count + 1 : cards.Count)));
    }

    /// <summary>The opponent says what only a hostile program would.</summary>
    private void Provoke()
    {
        // An answer to the question that was put to the player, but sent from the opponent's side.
        // It needs a question with at least one target, so Provoke is called only while a choice
        // is open.
        var forged = new SelectionWithTargets(road.Question!, road.Question!.TargetMap.Keys.First(), []);
        switch (random.Next(6))
        {
            case 0:
                opposite.Write(forged);
                break;
            case 1:
                opposite.Say(JSON.ToJSON(forged));
                break;
            case 2:
                opposite.Say(JSON.ToJSON(new ClearTimer { TimerID = new TimerID() }));
                break;
            case 3:
                opposite.Say("00999999" + JSON.ToJSON(forged));
                break;
            case 4:
                opposite.Say(random.OneOf(["", "1", "00000001{", "nonsense", JSON.ToJSON(new ServerResign())]));
                break;
            default:
                stranger.Intrude(opposite).Dispose();
                break;
        }
    }

    /// <summary>
    /// Forgets earlier explanations, so each time the player is taken off the table a new one is
    /// needed.
    /// </summary>
    private void Enter(Command way)
    {
        (entry, wasToldWhy, lastProgress) = (way, false, Now);
        CommandUtil.Execute(way);
    }

    private void EndEntry()
    {
        var outcome = ((IFailable)entry!).Status();
        // The first entry is a PlayVeskOnlineMatch and is not counted; only successful ways back
        // from the menus are.
        Returns += entry is ZOVPlayTurnCommand && outcome.Succeeded ? 1 : 0;
        entry = null;
        // A failed entry is handed on to the game; with entry null again, ComeBack can try once
        // more from the landing menu.
        if (outcome.Failed)
            CommandUtil.Execute(new ContinueGameFailed(outcome));
    }

    private void ComeBack()
    {
        Require(wasToldWhy, "the player was taken off the table without a word");
        Enter(new ZOVPlayTurnCommand(id, 0, ZOVMatchTypes.CasualType));
    }

    private void CompareTables()
    {
        Comparisons++;
        var difference = MirrorCheck.Compare(services.TableOf(id).Entities!);
        Require(difference is null, $"the tables differ: {difference}");
    }

    /// <summary>What the player has said stands in the opponent's chat: all that was confirmed, and nothing twice.</summary>
    private void CompareLines()
    {
        var arrived = opposite.Heard.Select(text => JSON.Deserialize(text)).OfType<GameChatAdded>().Select(added => added.Message!.Message!).ToList();
        Require(arrived.Distinct().Count() == arrived.Count, "a line of the chat has arrived twice");
        Require(!road.ConfirmedLines.Except(arrived).Any(), "a line of the chat is lost, though it was confirmed");
    }

    private void Require(bool isKept, string brokenPromise)
    {
        if (!isKept)
            throw new InvalidOperationException($"{brokenPromise}. The last errors:\n{string.Join('\n', Game.TakeErrors().TakeLast(5))}");
    }

    /// <summary>
    /// The services are attached before the scene is loaded, so that it starts out with them.
    /// </summary>
    private HeadlessHost Open(string folder)
    {
        var host = new HeadlessHost(folder: folder);
        host.Use(services);
        MainScene.Load();
        return host;
    }
}
