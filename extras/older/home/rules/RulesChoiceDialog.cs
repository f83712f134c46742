using Stage;
using Stage.UI;

namespace vorn.src.menus;

/// <param name="IsExpansion">Whether its rules come on top of the game's own.</param>
/// <param name="Button">Opens it.</param>
public sealed record RulesCollection(Sprite[] Pages, bool IsExpansion, Button Button);

/// <summary>Lists the rule books. Each opens the same rules.</summary>
public sealed class RulesChoiceDialog : DialogRenderer, IOnStarted
{
    [Authored] internal RulesCollection[] rulesCollections = [];

    public void OnStarted()
    {
        foreach (var collection in rulesCollections)
            collection.Button.onClick.Add(() => Open(collection));
    }

    public void SelectRules(int index) => Open(rulesCollections[index]);

    public override void OnDestroyed()
    {
        base.OnDestroyed();
        Array.ForEach(rulesCollections, static collection => collection.Button.onClick.RemoveAll());
    }

    private static void Open(RulesCollection collection) => Top?.Goto<RulesDialog>();
}
