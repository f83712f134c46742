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
    ];

    /// <summary>Three of a kind, a little apart in pitch: one clack thirteen times running sounds like a machine.</summary>
    private static IEnumerable<Effect> Voices(string name, double lufs, double apart, Action<Tape, double> play) =>
        Enumerable.Range(1, 3).Select(voice =>
            new Effect($"{name}-{voice}", lufs, tape => play(tape, 1 + (voice - 2) * apart)));

    private static void Strike(Tape tape, Chime thing, double frequency, double force, double at = 0) =>
        tape.Add(thing.Play(frequency, 0, force), at);

    /// <summary>All that rings is tuned to the music.</summary>
    private static class Pitch
    {
        public const double A3 = 220, D4 = 293.66, D5 = 587.33, FSharp5 = 739.99, A5 = 880, D6 = 1174.66, FSharp6 = 1479.98;
    }
}
