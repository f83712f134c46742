using Stage;
using Stage.UI;

namespace vorn.src.menus;

/// <summary>Sits on an image, whose colour tells whether a button can be used. Until that changes once, the image keeps its own colour.</summary>
public sealed class InteractableColor : Component, IOnStarted, IEveryFrame
{
    [Authored] internal Button button = null!;
    [Authored] internal Colour interactableColor = Colour.White;
    [Authored] internal Colour uninteractableColor = Colour.White;

    private Image image = null!;
    private bool cachedValue;

    public void OnStarted() => image = Get<Image>()!;

    public void EveryFrame()
    {
        if (button.Interactable == cachedValue)
            return;
        cachedValue = button.Interactable;
        image.Colour = cachedValue ? interactableColor : uninteractableColor;
    }
}
