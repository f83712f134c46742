using Stage;

namespace marro.drisk;

/// <summary>Beside a view, it knows where on that view effects and redirected flights take hold.</summary>
public interface IEntityFXLocator
{
    /// <summary>None if it has no anchor of that name.</summary>
    Transform? GetFXTransform(string fxName);
}
