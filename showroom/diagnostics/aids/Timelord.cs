using Stage;
using Stage.Input;

namespace Tricks.Diagnostics;

/// <summary>How fast the game runs. It holds the keys and speeds for whoever wants to hurry or dawdle, and reads no key itself.</summary>
internal sealed class Timelord : Component
{
    [Authored] public List<Key> spedUpTimeHotkeys = [Key.Tab, Key.Shift];
    [Authored] public List<Key> slowedDownTimeHotkeys = [Key.Tab, Key.Shift];
    [Authored] public float spedUpTimescale = 7.5f;
    [Authored] public float slowedDownTimescale = 0.2f;

    /// <summary>Holds at once.</summary>
    [Authored]
    public float DefaultTimeScale { get; set => Clock.Scale = field = value; } = 1;

    public bool SpeedUpActive { get; set; }

    /// <summary>Can't be switched on while <see cref="SpeedUpActive"/> is.</summary>
    public bool SlowDownActive
    {
        get;
        set
        {
            if (!value || !SpeedUpActive)
                field = value;
        }
    }
}
