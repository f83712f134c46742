namespace marro;

/// <summary>Lets messages and effects find a view that no pile has registered, such as a player's.</summary>
public sealed class RegisterEntityView : ObserveOnce
{
    protected override bool Initialize()
    {
        if (parent is not { data: { } entity, vm: { } views })
            return false;

        // A view that was placed in the scene may hear of its spawn after it has registered.
        if (views.TryViewFor(entity.EntityID) != parent)
            views.AddView(parent);
        return true;
    }
}
