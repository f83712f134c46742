using Tricks.Skins;

namespace Tricks.Matches;

/// <summary>Where the narrator's panel stands. It grows upwards with its words, so its button stays under the pointer.</summary>
internal enum Stand
{
    /// <summary>Between the plates. It has room for three lines.</summary>
    Right,

    /// <summary>Over the ring, as long as no card is played.</summary>
    Middle,

    /// <summary>Over deck and decree, where the large view of a card would come: for words about what lies at the right, and for long ones.</summary>
    Left,
}

/// <summary>The parts of the table that can be lifted out of a lesson's night.</summary>
[Flags]
internal enum Lit
{
    Nothing = 0,
    Trick = 1,

    /// <summary>Its cards can then be read as well.</summary>
    Hand = 2,
    Deck = 4,
    Decree = 8,
    Sockets = 16,

    /// <summary>Without this or the hand it stays closed all night, or it would cover panels at the left.</summary>
    LargeView = 32,

    /// <summary>The table between the plates that tells what tricks pay. A panel at the right covers it.</summary>
    Scores = 64,
}

/// <summary>How one text of the narrator is staged. The script says when it comes, and which cards are hinted meanwhile.</summary>
/// <param name="Title">A key.</param>
/// <param name="Lit">What the words mention beside the script's hints. Played cards are always seen: here they turn the panel's tip to them.</param>
internal readonly record struct Lesson(string Title, Lit Lit = Lit.Nothing, Stand Stand = Stand.Right)
{
    /// <summary>The match goes on under the panel until the other card lies there, so that the player sees what is spoken of.</summary>
    public bool LetsAnswerCome { get; init; }

    /// <summary>The side on which the panel points at its neighbour, if that is what it speaks of.</summary>
    public Side? Tip => Stand switch
    {
        Stand.Left when Lit.HasFlag(Lit.Trick) => Side.Right,
        Stand.Middle when Lit.HasFlag(Lit.Scores) => Side.Right,
        Stand.Right when Lit.HasFlag(Lit.Trick) => Side.Left,
        _ => null,
    };

    public static Lesson Of(string textKey) => textKey switch
    {
        "tutorial1.intro" => new("lesson.welcome", Stand: Stand.Middle),
        "tutorial1.t1follow.2" => new("lesson.first", Lit.Trick | Lit.Hand),
        "tutorial1.t1end.1" => new("lesson.taken", Lit.Trick),
        "tutorial1.t1end.2" => new("lesson.points", Lit.Scores, Stand.Left),

        "tutorial1.t2lead.2" => new("lesson.powers", Lit.LargeView, Stand.Middle),
        "tutorial1.t2lead.4" => new("cards.swan.name", Lit.Hand),
        "tutorial1.t3lead.1" or "tutorial1.t3lead.2" => new("cards.woodcutter.name", Lit.Deck | Lit.Hand),

        "tutorial1.t4follow.3" => new("lesson.trump", Lit.Trick | Lit.Decree),
        "tutorial1.t4follow.5" => new("lesson.trump", Lit.Decree | Lit.Hand),

        "tutorial1.t5lead.1" => new("cards.monarch.name", Lit.Hand),
        "tutorial1.t5lead.2" => new("cards.monarch.name", Lit.Trick) { LetsAnswerCome = true },

        "tutorial1.t6follow.1" => new("cards.witch.name", Lit.Trick | Lit.Decree | Lit.Hand),
        "tutorial1.t7lead.2" or "tutorial1.t7lead.3" => new("cards.quorl.name", Lit.Decree | Lit.Hand),
        "tutorial1.t7end" => new("cards.treasure.name", Lit.Decree | Lit.Hand),

        "tutorial1.t8lead" => new("lesson.alone", Lit.Scores, Stand.Middle),
        "tutorial1.treasureplayed" => new("cards.treasure.name", Lit.Trick, Stand.Left),
        "tutorial1.round1end.2" => new("lesson.inshort", Lit.Scores, Stand.Middle),
        "tutorial1.round1end.3" => new("lesson.done", Stand: Stand.Middle),
        _ => new("tutorial.name"),
    };
}
