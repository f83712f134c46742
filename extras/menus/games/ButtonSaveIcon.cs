using Stage;

namespace ravirorade.menus;

/// <summary>Marks a menu's button behind which a saved game waits.</summary>
public abstract class ButtonSaveIcon : Component, IOnActivated
{
    [Authored] internal SceneObject icon = null!;

    public void OnActivated() => icon.IsActive = hasSavedGame();

    protected abstract bool hasSavedGame();
}
