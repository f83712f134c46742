/*
 * Shapes a sound sample by sample, weighing each input against the two inputs and two results
 * before it. The factory methods work out the weights from Angles, the private constructor scales
 * them, and Next does the filtering. Samples must come in playing order, starting from a silent
 * history.
 */
namespace Tricks.Sounds;

/// <summary>Lets some tones through and holds others back. Keeps the last samples, so each sound needs its own.</summary>
public sealed class Filter
{
    private readonly double b0, b1, b2, a1, a2;
    private double x1, x2, y1, y2;

    /// <summary>
    /// Dividing by a0 here lets the factories pass plain formulas and spares Next a division for
    /// each sample.
    /// </summary>
    private Filter(double b0, double b1, double b2, double a0, double a1, double a2) =>
        (this.b0, this.b1, this.b2, this.a1, this.a2) = (b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0);

    public static Filter LowPass(double frequency, double sharpness = 0.707)
    {
        var (cos, alpha) = Angles(frequency, sharpness);
        return new Filter((1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Filter HighPass(double frequency, double sharpness = 0.707)
    {
        var (cos, alpha) = Angles(frequency, sharpness);
        return new Filter((1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    /// <summary>
    /// The centre passes at full strength; a higher sharpness narrows what passes around it.
    /// </summary>
    public static Filter Band(double frequency, double sharpness)
    {
        var (cos, alpha) = Angles(frequency, sharpness);
        return new Filter(alpha, 0, -alpha, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Filter HighShelf(double frequency, double decibels)
    {
        var (cos, alpha) = Angles(frequency, 0.707);
        // The formula applies this gain twice, hence 40 and not 20: 4 decibels give 1.259, whose
        // square, 1.585, is the boost of the highest tones. The lowest keep their strength.
        var gain = Math.Pow(10, decibels / 40);
        var slope = 2 * Math.Sqrt(gain) * alpha;
        return new Filter(
            gain * (gain + 1 + (gain - 1) * cos + slope),
            -2 * gain * (gain - 1 + (gain + 1) * cos),
            gain * (gain + 1 + (gain - 1) * cos - slope),
            gain + 1 - (gain - 1) * cos + slope,
            2 * (gain - 1 - (gain + 1) * cos),
            gain + 1 - (gain - 1) * cos - slope);
    }

    public double Next(double sample)
    {
        var result = b0 * sample + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
        (x2, x1, y2, y1) = (x1, sample, y1, result);
        return result;
    }

    private static (double Cos, double Alpha) Angles(double frequency, double sharpness)
    {
        var turn = 2 * Math.PI * frequency / Tape.Rate;
        return (Math.Cos(turn), Math.Sin(turn) / (2 * sharpness));
    }
}
