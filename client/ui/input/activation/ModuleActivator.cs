using Stage;
using zyv.core.input.compositeModule.inputDetection;

namespace zyv.core.input.compositeModule.activation;

/// <summary>Says when a <see cref="CompositeInputModule"/> takes over: at the input of its devices, or when code asks for it.</summary>
public abstract class ModuleActivator : Component, IModuleActivationStrategy
{
    [Authored]
    public string activationStrategy = ISearchableStrategy.Any;

    /// <summary>Without it, only <see cref="ForceActivate"/> counts.</summary>
    [Authored]
    public bool CanActivate = true;

    private bool forceActivationNextQuery;

    public virtual string StrategyName => activationStrategy;

    /// <summary>The module takes over in the next frame in which no module before it wants to.</summary>
    public void ForceActivate() => forceActivationNextQuery = true;

    public virtual bool ShouldModuleActivate(InputDetector detector)
    {
        if (!forceActivationNextQuery)
            return CanActivate && shouldModuleActivate(detector);
        forceActivationNextQuery = false;
        return true;
    }

    public virtual void Activated() { }

    public virtual void Deactivated() { }

    protected abstract bool shouldModuleActivate(InputDetector detector);
}
