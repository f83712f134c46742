namespace Tricks.Sounds;

public interface IInstrument
{
    /// <summary>One note as it sounds alone in a dead room. Force runs from 0 to 1.</summary>
    float[] Play(double frequency, double seconds, double force);
}
