/*
 * Turns a parsed score into a finished stereo loop: each note is played by the instrument of its
 * seat and mixed onto one tape, and only then come the room's echo and the final loudness, which
 * is measured with the echo in it. The fixed seed repeats the same unevenness on each run.
 */
namespace Tricks.Sounds;

/// <summary>Plays a score as a loop, with the small unevenness of hands.</summary>
public static class Music
{
    /// <summary>
    /// Program plays scores in parallel through these shared instruments, so none may keep state
    /// between notes.
    /// </summary>
    private static readonly Dictionary<string, Seat> seats = new()
    {
        ["box"] = new Seat(Chime.MusicBox, Gain: 0.36, Pan: 0.25),
        ["harp"] = new Seat(new Harp(), Gain: 0.54, Pan: -0.3),
        ["strings"] = new Seat(new LowStrings(), Gain: 0.12, Pan: 0),
    };

    public static IEnumerable<string> Instruments => seats.Keys;

    public static Recording Play(Score score)
    {
        var tape = new Tape(score.Seconds, isLoop: true);
        var random = new Random(13);
        foreach (var note in score.Notes)
        {
            var seat = seats[note.Instrument];
            var isDownbeat = note.Beat % score.BeatsABar == 0;
            // Gives 0.72 to 0.84 on a downbeat and 0.56 to 0.68 elsewhere, so chance can't blur
            // the accent.
            var force = (isDownbeat ? 0.72 : 0.56) + random.NextDouble() * 0.12;
            var late = random.NextDouble() * 0.014;
            var sound = seat.Instrument.Play(note.Frequency, note.Beats * score.SecondsABeat, force);
            tape.Add(sound, note.Beat * score.SecondsABeat + late, seat.Gain * note.Strength, seat.Pan);
        }
        Room.Fill(tape, wet: 0.8, seconds: 2.4);
        return Recording.Music(tape, score.Lufs);
    }

    private readonly record struct Seat(IInstrument Instrument, double Gain, double Pan);
}
