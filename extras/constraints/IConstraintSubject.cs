namespace zyv.constraint;

/// <summary>Whatever rules are about: something with whole numbers by name, some of which the solver may change.</summary>
public abstract class IConstraintSubject
{
    protected IConstraintSubject() { }

    /// <summary>Begins a copy, which the subclass fills in.</summary>
    protected IConstraintSubject(IConstraintSubject other) { }

    public abstract int GetPropertyValue(string property);
    public abstract void SetPropertyValue(string property, int value);

    /// <summary>The values that the property may take, or none when the solver must leave it alone.</summary>
    public abstract int[]? GetDomainForProperty(string property);
}
