using Stage;

namespace Tricks.Older;

/// <summary>Sits on the content of a list, and shows a note while there are no rows.</summary>
internal sealed class NoteWhenEmpty : Component, IOnActivated, IOnChildrenChanged
{
    [Authored] public SceneObject Note = null!;

    /// <summary>While it was inactive, it heard nothing.</summary>
    public void OnActivated() => OnChildrenChanged();

    public void OnChildrenChanged() => Note.IsActive = transform.Children.Count == 0;
}
