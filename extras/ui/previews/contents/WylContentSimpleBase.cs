/*
 * Keeps one copy of a template in step with the data that it was given. Activate and Deactivate
 * set targetData and the object's active state, and then call dirtyUpdate, which makes and
 * destroys the copies; subclasses may call it after a move as well. It compares the copy's data
 * with what should be shown, so a call with nothing changed keeps the copy.
 */
using Stage;
using zyv.core.data;

namespace zyv.core.ui.wyl;

/// <summary>Shows its data by one copy of a template, which it keeps for as long as the data is the same.</summary>
public abstract class WylContentSimpleBase : Component, IWylContent, IOnCreated, IOnStarted
{
    [Authored]
    public Transform targetInstanceParent = null!;

    /// <summary>It needs <see cref="MonoBounds"/> beside it.</summary>
    [Authored]
    public SubscriptionProvider? targetPrefab;

    [Authored]
    public float targetScale = 1;

    protected DataComposition? targetData;
    protected SubscriptionProvider? targetInstance;

    public virtual DataComposition? TargetData => targetData;

    public virtual bool Active => isActive();

    public virtual void Activate(DataComposition? targetData) => activate(targetData);

    public virtual void Deactivate() => deactivate();

    public abstract void SetRootScreenPosition(Vector2 screenPoint);

    public abstract ScreenRect GetScreenAreaOccupiedAtRootPosition(Vector2 screenPoint);

    void IOnCreated.OnCreated() => awake();

    void IOnStarted.OnStarted() => start();

    protected virtual void awake() { }

    protected virtual void start() { }

    protected virtual void activate(DataComposition? data)
    {
        targetData = data;
        gameObject.IsActive = true;
        dirtyUpdate();
    }

    protected virtual void deactivate()
    {
        // Cleared before dirtyUpdate, which then destroys the copy and makes no new one.
        targetData = null;
        gameObject.IsActive = false;
        dirtyUpdate();
    }

    protected virtual bool isActive() => targetData is not null;

    protected virtual void dirtyUpdate()
    {
        var data = getDataCompositionForTargetInstance();
        // An override of getDataCompositionForTargetInstance must return an equal composition
        // while nothing has changed, or each call, moves included, makes a new copy.
        if (targetInstance.IsLive() && targetInstance.Data == data)
            return;

        targetInstance.OrNone()?.gameObject.Destroy();
        targetInstance = null;
        if (targetData is null)
            return;

        targetInstance = spawnPrefabInstance();
        // Set before configureTargetInstance, so that an override finds the data in place.
        targetInstance.Data = data;
        configureTargetInstance(targetInstance);
        // Multiplies the scale that the copy has after configuring: 0.5 at a targetScale of 3
        // becomes 1.5. This happens once for each copy, so a later change of targetScale shows
        // only on the next one.
        targetInstance.transform.LocalScale *= targetScale;
    }

    protected virtual SubscriptionProvider spawnPrefabInstance()
    {
        var copy = (targetPrefab.OrNone() ?? throw new Exception($"No SubscriptionProvider on {targetPrefab}")).Copy(targetInstanceParent);
        // Drops any offset of the template, so the copy sits at its parent's origin.
        copy.transform.LocalPosition = Vector3.Zero;
        return copy;
    }

    /// <summary>A preview that took the pointer from its source would end itself.</summary>
    protected virtual void configureTargetInstance(SubscriptionProvider instance)
    {
        foreach (var collider in instance.gameObject.GetAllBelow<BoxCollider>())
            collider.enabled = false;
    }

    protected virtual DataComposition? getDataCompositionForTargetInstance() => targetData;

    /// <summary>
    /// Taken from the template, so it can be measured before a copy exists.
    /// </summary>
    protected virtual Bounds getTargetPrefabBounds() => targetPrefab!.GetComponentOrThrow<MonoBounds>().Bounds;
}
