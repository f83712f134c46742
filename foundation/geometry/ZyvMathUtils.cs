namespace Vesk.mathLib;

public static class ZyvMathUtils
{
    /// <summary>
    /// What counts as nothing. It is held against products of lengths as they are, so the longer the figures, the stricter it is.
    /// </summary>
    public const double Epsilon = 0.001;
}
