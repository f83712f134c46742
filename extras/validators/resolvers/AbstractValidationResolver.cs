using Stage;

namespace validators;

/// <summary>How many validators must hold.</summary>
public enum ResolveType
{
    Any = 0,
    All = 1,
}

/// <summary>
/// Switches something by the validators beside it, late in the frame. It acts on the first outcome and then on changes
/// only: whatever others switch in between stays.
/// </summary>
public abstract class AbstractValidationResolver : Component, IOnStarted, IAfterEveryFrame
{
    [Authored]
    public ResolveType resolveOn = ResolveType.All;

    private readonly List<IValidator> validators = [];
    private bool? valid;

    /// <summary>The last outcome.</summary>
    public bool Valid => valid ?? false;

    public void OnStarted()
    {
        GetAll(validators);
        initializeValidatable();
    }

    public void AfterEveryFrame()
    {
        var outcome = Resolve();
        if (valid == outcome)
            return;
        valid = outcome;
        onValidate();
    }

    /// <summary>Runs once, when the validators are known.</summary>
    protected virtual void initializeValidatable() { }

    /// <summary>Applies <see cref="Valid"/>.</summary>
    protected abstract void onValidate();

    private bool Resolve() => resolveOn switch
    {
        ResolveType.Any => validators.Exists(static validator => validator.Valid),
        ResolveType.All => validators.TrueForAll(static validator => validator.Valid),
        _ => false,
    };
}
