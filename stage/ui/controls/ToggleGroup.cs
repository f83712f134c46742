namespace Stage.UI;

/// <summary>Of the toggles that name it as their <see cref="Toggle.Group"/>, at most one is on: the one that was switched on last.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> toggles = [];

    /// <summary>Lets the player switch off the one that is on. Code always may.</summary>
    [Authored]
    public bool AllowsNone { get; set; }

    /// <summary>The one that is on, or none.</summary>
    public Toggle? Chosen => toggles.Find(static toggle => toggle.IsLive() && toggle.IsOn);

    internal void Add(Toggle toggle)
    {
        toggles.RemoveAll(other => other == toggle || other.IsDestroyed);
        toggles.Add(toggle);
        if (toggle.IsOn)
            SwitchOffAllBut(toggle);
    }

    internal void Remove(Toggle toggle) => toggles.Remove(toggle);

    internal void SwitchOffAllBut(Toggle chosen)
    {
        // Listeners may change the group while it is walked.
        foreach (var toggle in toggles.ToArray())
        {
            if (toggle != chosen && toggle.IsLive() && chosen.IsOn)
                toggle.IsOn = false;
        }
    }
}
