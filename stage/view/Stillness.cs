namespace Stage;

/// <summary>
/// Tells its owner whether all still lies where it lay, so that a resting frame need not work out the same again. Whatever asks
/// for a <see cref="Redraw"/> disturbs it, and so does the player. A setter that changes unseen what a pointer hits, or where
/// a canvas lies, has to call <see cref="Disturb"/> itself.
/// </summary>
internal sealed class Stillness
{
    private static int disturbances;

    private (int Disturbances, Vector2 ScreenSize, float Dpi)? lastSeen;

    public static void Disturb() => Interlocked.Increment(ref disturbances);

    /// <summary>Sets a field and disturbs, unless nothing changes.</summary>
    public static void Change<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;
        setting = value;
        Disturb();
    }

    /// <summary>Since it was last asked; true at the first time.</summary>
    public bool WasDisturbed()
    {
        var before = lastSeen;
        lastSeen = (disturbances, Host.Current.ScreenSize, Host.Current.Screen.Dpi);
        return lastSeen != before;
    }
}
