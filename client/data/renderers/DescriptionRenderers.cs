using marro;
using Stage;
using Stage.UI;

namespace zyv.core.data;

/// <summary>Writes the description in its provider's composition into the label beside it, which is empty without one.</summary>
public sealed class SubscriberDescriptionRenderer : VersionedSubscriber<BasicDescription>, IOnCreated
{
    private Label nameText = null!;

    public void OnCreated() => (nameText = Get<Label>()!).Text = "";

    protected override void dataChanged() => nameText.Text = "";

    protected override void dirtyUpdate() => nameText.Show(Model);
}

/// <summary>Writes the description of its view's entity into the label beside it, which goes back to the pool empty.</summary>
public sealed class DescriptionRenderer : VersionedDataComponentObserver<BasicDescription>
{
    private Label? nameText;

    protected override void versionChanged()
    {
        if (nameText is null)
        {
            nameText = Get<Label>()!;
            GetPoolable()!.OnDespawn.Add(Empty);
        }
        nameText.Show(Model!);
    }

    private void Empty(PoolableItem view) => nameText!.Text = "";
}

file static class Descriptions
{
    public static void Show(this Label label, BasicDescription description)
    {
        if (description.Description is { } text)
            label.Text = text.Replace("<br>", "\n", StringComparison.Ordinal);
    }
}
