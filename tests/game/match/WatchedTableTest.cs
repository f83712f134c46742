using marro;
using offlineChallenges;
using Stage;
using Stage.Drawing;
using Tricks.Matches;
using Tricks.Table;
using tricks.match;
using tricks.vesk;
using tricks.vesk.enums;
using zyv.core;

namespace Tests;

/// <summary>For tests of what the table shows of a match, and how fast.</summary>
public abstract class WatchedTableTest : MatchTest
{
    private protected static TableLook Table => Scenes.Find<TableLook>()!;

    protected static TricksPlayersController Seats => Scenes.Find<TricksPlayersController>()!;

    protected static bool IsAnyCardMoving => Scenes.Find<CardPath>() is not null;

    /// <summary>Those that are drawn: not the deck's, nor the taken tricks.</summary>
    private protected static IReadOnlyList<CardView> CardsInSight => Scenes.FindAll<CardView>();

    /// <summary>Ann leads against the computer with these hands; the first card of <paramref name="deck"/> is the decree.</summary>
    protected static TricksMatchInitData Dealt(string own, string computers, string deck = "M6", TricksDeckType deckType = default) =>
        TricksTable.Deal(own, computers, deck, people: 1, matchType: "Solo", deckType);

    /// <summary>Ann has played before, and needs no more time than others.</summary>
    [SetUp]
    public void Achieve() => Finder.FindOrThrow<OfflineChallenges>().ChallengesByID[1012].Load(50, 50, 50);

    /// <summary>As in "K4".</summary>
    protected static string NameOf(UnitView card) => card.data!.GetOne<CardData>() is var face ? $"{$"{face.Suit}"[0]}{face.Rank}" : "";

    private protected static CardView Card(string name) => CardsInSight.Single(card => NameOf(card) == name);

    protected void Play(string card) => Game.Answer(Card(card).EntityId());

    protected int TimesHeard(string sound) => Host.Heard.Count(heard => heard.Name == sound);

    /// <summary>From now on everything takes its time, at sixty frames a second.</summary>
    protected void Animate() => (Host.SkipsAnimations, Host.FrameLength) = (false, 1 / 60f);

    protected void Settle()
    {
        Game.RunUntil(() => !IsAnyCardMoving);
        Host.RunSeconds(0.5f);
    }

    /// <summary>Runs until the condition holds, past summaries.</summary>
    /// <returns>The seconds of game time that it took.</returns>
    protected double TimeUntil(Func<bool> condition)
    {
        var start = Clock.Time;
        Game.RunUntil(() =>
        {
            Game.WhileWaiting(Game);
            return condition();
        });
        return Clock.Time - start;
    }

    /// <summary>Films the next seconds into artifacts/pictures.</summary>
    protected void Shoot(string name, float seconds)
    {
        using var film = new Film();
        while (film.Count < Film.Length)
        {
            Host.RunSeconds(seconds / Film.Length);
            film.Add(Host.TakePicture());
        }
        film.Keep($"match-{name}");
    }
}
