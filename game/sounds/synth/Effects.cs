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
    public static IReadOnlyList<Effect> All { get; } =
    [
        new("hover", -36, tape => Strike(tape, Chime.Steel, 2900, 0.5)),
        new("button", -28, tape =>
        {
            Strike(tape, Chime.Steel, 1900, 0.8);
            Strike(tape, Chime.Steel, 2500, 0.6, at: 0.045);
        }),
        .. Voices("card-deal", -30, 0.06, (tape, pitch) => Strike(tape, Chime.Porcelain, 1150 * pitch, 0.55)),
        .. Voices("card-land", -24, 0.04, (tape, pitch) =>
        {
            Strike(tape, Chime.Porcelain, 1480 * pitch, 0.9);
            Strike(tape, Chime.Wood, 210 * pitch, 0.8);
        }),
        new("card-lift", -33, tape => tape.Add(Rustle.Play(900, 2600, 0.11), 0)),
        new("trick-yours", -21, tape => Strike(tape, Chime.Bell, Pitch.D4, 0.8), Hall: 0.5),
        new("trick-theirs", -24, tape => Strike(tape, Chime.MutedBell, Pitch.A3, 0.8)),
        new("lone-witch", -22, tape =>
        {
            double[] rising = [Pitch.D5, Pitch.FSharp5, Pitch.A5, Pitch.D6, Pitch.FSharp6];
            for (var i = 0; i < rising.Length; i++)
                Strike(tape, Chime.MusicBox, rising[i], 0.55 + 0.08 * i, at: 0.07 * i);
        }, Hall: 0.6),
        new("pointer", -27, tape =>
        {
            Strike(tape, Chime.Steel, 1500, 0.6);
            Strike(tape, Chime.Wood, 520, 1, at: 0.05);
        }),
        new("panel-open", -29, tape =>
        {
            tape.Add(Rustle.Play(420, 1100, 0.24), 0, 1.4);
            Strike(tape, Chime.Wood, 300, 0.35, at: 0.22);
        }),
        new("panel-close", -31, tape =>
        {
            tape.Add(Rustle.Play(1000, 380, 0.15), 0, 1.4);
            Strike(tape, Chime.Wood, 240, 0.4, at: 0.13);
        }),
        new("point", -30, tape => Strike(tape, Chime.Steel, 2200, 0.7)),
        new("point-last", -23, tape =>
        {
            Strike(tape, Chime.Steel, 2200, 0.4);
            Strike(tape, Chime.MusicBox, Pitch.A5, 0.8);
            Strike(tape, Chime.MusicBox, Pitch.D6, 0.6);
        }, Hall: 0.5),
        new("game-won", -19, tape =>
        {
            Roll(tape, new Harp(), [Pitch.D3, Pitch.A3, Pitch.D4, Pitch.FSharp4, Pitch.A4], apart: 0.055, force: 0.8);
            Roll(tape, Chime.MusicBox, [Pitch.D5, Pitch.FSharp5, Pitch.A5], apart: 0.13, force: 0.6, at: 0.28);
            Roll(tape, Chime.MusicBox, [Pitch.FSharp5, Pitch.A5, Pitch.D6], apart: 0.012, force: 0.6, at: 0.8);
            Roll(tape, new Harp(), [Pitch.D3, Pitch.A3, Pitch.D4], apart: 0.02, force: 0.9, at: 0.8);
        }, Hall: 0.7),
        // The clock runs down: no scolding, only slower and lower.
        new("game-lost", -23, tape =>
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

    /// <summary>All that rings is tuned to the music.</summary>
    private static class Pitch
    {
        public const double D3 = 146.83, A3 = 220, D4 = 293.66, F4 = 349.23, FSharp4 = 369.99, A4 = 440;
        public const double D5 = 587.33, E5 = 659.26, F5 = 698.46, FSharp5 = 739.99, A5 = 880, D6 = 1174.66, FSharp6 = 1479.98;
    }
}
