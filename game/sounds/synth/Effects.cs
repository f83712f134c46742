namespace Tricks.Sounds;

/// <summary>A short sound of the game and how loud it is to seem.</summary>
public sealed record Effect(string Name, double Lufs, Action<Tape> Play, double Hall = 0.1)
{
    public Recording Record()
    {
        var tape = new Tape(seconds: 4);
        Play(tape);
        Room.Fill(tape, Hall, seconds: Hall > 0.3 ? 1.6 : 0.5);
        return Recording.Effect(tape, Lufs);
    }
}

/// <summary>
/// Everything that clicks, rings and slides. What is heard often has three voices and is soft; what matters rings.
/// </summary>
public static class Effects
{
    // What a card sets going as it lands is heard behind its clack. On top of it, the two would need twice the room.
    private const double AfterTheCard = 0.03;

    public static IReadOnlyList<Effect> All { get; } =
    [
        new("hover", -33, tape => Strike(tape, Chime.Steel, 2900, 0.5)),
        new("button", -25, tape =>
        {
            Strike(tape, Chime.Steel, 1900, 0.8);
            Strike(tape, Chime.Steel, 2500, 0.6, at: 0.045);
        }),
        .. Voices("card-deal", -27, 0.06, (tape, pitch) => Strike(tape, Chime.Porcelain, 1150 * pitch, 0.55)),
        .. Voices("card-land", -21, 0.04, (tape, pitch) =>
        {
            Strike(tape, Chime.Porcelain, 1480 * pitch, 0.9);
            Strike(tape, Chime.Wood, 210 * pitch, 0.8);
        }),
        new("card-lift", -30, tape => tape.Add(Rustle.Play(900, 2600, 0.11), 0)),
        new("trick-yours", -18, tape => Strike(tape, Chime.Bell, Pitch.D4, 0.8, at: AfterTheCard), Hall: 0.5),
        new("trick-theirs", -21, tape => Strike(tape, Chime.MutedBell, Pitch.A3, 0.8, at: AfterTheCard)),
        new("lone-witch", -19, tape =>
        {
            double[] rising = [Pitch.D5, Pitch.F5, Pitch.A5, Pitch.D6, Pitch.F6];
            for (var i = 0; i < rising.Length; i++)
                Strike(tape, Chime.MusicBox, rising[i], 0.55 + 0.08 * i, at: 0.07 * i);
        }, Hall: 0.6),
        new("pointer", -24, tape =>
        {
            Strike(tape, Chime.Steel, 1500, 0.6, at: AfterTheCard);
            Strike(tape, Chime.Wood, 520, 1, at: AfterTheCard + 0.05);
        }),
        new("panel-open", -26, tape =>
        {
            tape.Add(Rustle.Play(420, 1100, 0.24), 0, 1.4);
            Strike(tape, Chime.Wood, 300, 0.35, at: 0.22);
        }),
        new("panel-close", -28, tape =>
        {
            tape.Add(Rustle.Play(1000, 380, 0.15), 0, 1.4);
            Strike(tape, Chime.Wood, 240, 0.4, at: 0.13);
        }),
        new("point", -27, tape => Strike(tape, Chime.Steel, 2200, 0.7)),
        new("point-last", -20, tape =>
        {
            Strike(tape, Chime.Steel, 2200, 0.4);
            Strike(tape, Chime.MusicBox, Pitch.A5, 0.8);
            Strike(tape, Chime.MusicBox, Pitch.D6, 0.6);
        }, Hall: 0.5),
        // In F, the bright side of the table's D minor, which plays on below.
        new("game-won", -16, tape =>
        {
            Roll(tape, new Harp(), [Pitch.F3, Pitch.C4, Pitch.F4, Pitch.A4, Pitch.C5], apart: 0.055, force: 0.8);
            Roll(tape, Chime.MusicBox, [Pitch.F5, Pitch.A5, Pitch.C6], apart: 0.13, force: 0.6, at: 0.28);
            Roll(tape, Chime.MusicBox, [Pitch.A5, Pitch.C6, Pitch.F6], apart: 0.012, force: 0.6, at: 0.8);
            Roll(tape, new Harp(), [Pitch.F3, Pitch.C4, Pitch.F4], apart: 0.02, force: 0.9, at: 0.8);
        }, Hall: 0.7),
        // The clock runs down: no scolding, only slower and lower.
        new("game-lost", -20, tape =>
        {
            Roll(tape, Chime.MusicBox, [Pitch.A5, Pitch.F5], apart: 0.26, force: 0.55);
            Roll(tape, Chime.MusicBox, [Pitch.E5, Pitch.D5], apart: 0.42, force: 0.5, at: 0.58);
            Roll(tape, new Harp(), [Pitch.D3, Pitch.A3, Pitch.F4], apart: 0.06, force: 0.6, at: 1);
        }, Hall: 0.7),
    ];

    /// <summary>Three of a kind, a little apart in pitch: one clack thirteen times running sounds like a machine.</summary>
    private static IEnumerable<Effect> Voices(string name, double lufs, double apart, Action<Tape, double> play) =>
        Enumerable.Range(1, 3).Select(voice =>
            new Effect($"{name}-{voice}", lufs, tape => play(tape, 1 + (voice - 2) * apart)));

    private static void Strike(Tape tape, Chime thing, double frequency, double force, double at = 0) =>
        tape.Add(thing.Play(frequency, 0, force), at);

    private static void Roll(Tape tape, IInstrument instrument, double[] pitches, double apart, double force, double at = 0)
    {
        for (var i = 0; i < pitches.Length; i++)
            tape.Add(instrument.Play(pitches[i], 0, force), at + i * apart);
    }

    /// <summary>All that rings is tuned to the music of the table, in D minor.</summary>
    private static class Pitch
    {
        public const double D3 = 146.83, F3 = 174.61, A3 = 220, C4 = 261.63, D4 = 293.66, F4 = 349.23, A4 = 440;
        public const double C5 = 523.25, D5 = 587.33, E5 = 659.26, F5 = 698.46, A5 = 880, C6 = 1046.5, D6 = 1174.66, F6 = 1396.91;
    }
}
