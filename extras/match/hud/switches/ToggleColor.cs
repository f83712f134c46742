using Stage;
using Stage.UI;

namespace marro.match.hud;

/// <summary>Beside a toggle: tints its picture by whether it is on. That is the first graphic on or below its object.</summary>
public sealed class ToggleColor : Component, IOnActivated, IOnDeactivated
{
    [Authored]
    public Colour ActiveColor = Colour.White;

    [Authored]
    public Colour InactiveColor = Colour.White;

    private Toggle toggle => field ??= Get<Toggle>()!;

    public void OnActivated()
    {
        toggle.onChanged.Add(Tint);
        Tint(toggle.IsOn);
    }

    public void OnDeactivated() => toggle.onChanged.Remove(Tint);

    private void Tint(bool isOn) => GetBelow<Graphic>()?.Colour = isOn ? ActiveColor : InactiveColor;
}
