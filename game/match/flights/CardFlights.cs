using marro;
using Stage;
using Tricks.Motion;
using Tricks.Skins;
using tricks.vesk;
using zyv.core.prefabs.implementations.byflavor;

namespace Tricks.Matches;

/// <summary>
/// The path of each kind of move. The match goes on when a flight unblocks, not when it lands, so this table is also its pace.
/// </summary>
internal static class CardFlights
{
    /// <summary>Where paths and the rigs of effects are registered.</summary>
    public const string Folder = "Flights";

    private const float Bow = 0.08f;

    /// <summary>Of the paths that suit a move, that with the most tags is taken, and the earlier of equals.</summary>
    public static void Register()
    {
        // Each card of a deal is a move of its own, so the stagger is the time after which it unblocks.
        Add("Deal", [FlightChooser.Dealing, "ToHand"], static () =>
            Path(Timing.Deal, Bow, unblockAt: Timing.Deal.Stagger / Timing.Deal.Seconds).Sounds(takeOff: GameSounds.CardDeal));
        Add("Turn up", [FlightChooser.Dealing, "ToDecree"], static () => Path(Timing.Deal, Bow, unblockAt: 1).Sounds(landing: GameSounds.CardLand));

        // A deck that is stacked, as the tutorial's is, looks the same afterwards.
        Add("Stack", [FlightChooser.Dealing, "FromDeck", "ToDeck"], static () => Path(Timing.CardShifts, bow: 0, unblockAt: 0));

        // The decree goes last, and the next deal must find all cards in the deck.
        Add("Gather", [FlightChooser.Gathering, "ToDeck"], static () => Gathered(unblockAt: 0));
        Add("Gather last", [FlightChooser.Gathering, "FromDecree", "ToDeck"], static () => Gathered(unblockAt: 1));

        Add("Shift", [SecondaryMoves.SequenceName], static () => Path(Timing.CardShifts, bow: 0, unblockAt: 0));
        Add("Sort", [TricksSequenceNames.SortHand], static () => Path(Timing.CardShifts, bow: 0, unblockAt: 1));

        Add("Lose", [TricksSequenceNames.AssignTricksWinner, "ToTakenTricks"], static () => Path(Timing.TrickCloses, bow: 0, unblockAt: 1).With(new SlidesUnder()));
        // The count of tricks follows this move, and with it the socket's pop.
        Add("Take", ["ToTakenTricks"], static () => Path(Timing.TrickFlies, Bow, unblockAt: 0.7f));

        // The computer begins to think while the card is still in the air.
        Add("Play", ["ToPlayArea"], static () => Flies(unblockAt: 0.5f));

        // It dives between the hand and the decree.
        Add("Put back", ["ToDeck"], static () =>
            Path(Timing.CardGoesUnder, bow: 0, unblockAt: 1).With(new SlidesUnder { From = 0.42f }).Sounds(GameSounds.CardLift, GameSounds.CardDeal));

        // A card that is drawn must lie in the hand before it can be chosen.
        Add("Any", [], static () => Flies(unblockAt: 1));
    }

    /// <summary>Lets the services of a match choose from all that is registered in the <see cref="Folder"/> by now.</summary>
    public static SceneObject WithFlights(this SceneObject services)
    {
        services.Add(new PrefabByFlavorLoader { byFlavorLookup = PrefabByFlavorLookup.OfFolder(Folder) });
        services.Get<ViewManager>()!.pathGroup = services.Add(new FlightChooser());
        return services;
    }

    private static void Add(string name, string[] tags, Func<SceneObject> build) => Assets.Register($"{Folder}/{name}", build, ["Move", .. tags]);

    private static SceneObject Flies(float unblockAt) => Path(Timing.CardFlies, Bow, unblockAt).Sounds(GameSounds.CardLift, GameSounds.CardLand);

    private static SceneObject Gathered(float unblockAt) =>
        Path(Timing.Gather, Bow, unblockAt).With(new Straggles { Seconds = Timing.Gather.Stagger }).Sounds(landing: GameSounds.CardDeal);

    private static SceneObject Path(Timing timing, float bow, float unblockAt) =>
        new("Path") { new PrefabByFlavorMetadata(), new CardPath(timing.Seconds, bow, unblockAt, timing.Easing) };

    private static SceneObject Sounds(this SceneObject flight, string? takeOff = null, string? landing = null)
    {
        var path = flight.Get<CardPath>()!;
        if (takeOff is not null)
            path.OnTakeOff.Call(flight.Add(new WaypointSound { Sound = takeOff }), static sound => sound.OnWaypointReached());
        if (landing is not null)
            path.OnLanding.Call(flight.Add(new WaypointSound { Sound = landing }), static sound => sound.OnWaypointReached());
        return flight;
    }

    private sealed class WaypointSound : EntityObel
    {
        [Authored]
        public string Sound { get; init; } = "";

        public override void OnWaypointReached() => GameSounds.Play(Sound);
    }
}
