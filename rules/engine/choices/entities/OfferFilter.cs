namespace Vesk.context.targetpickers;

/// <summary>The tests that candidates must pass before a picker offers or takes them.</summary>
internal sealed class OfferFilter
{
    private readonly List<Func<Context, bool>> tests = [];

    public void Add(Func<Context, bool> test) => tests.Add(test);

    /// <summary>Whether every test holds in the picker's context with the candidate as target.</summary>
    public bool Allows<T>(T candidate, Context context)
    {
        if (tests.Count == 0)
            return true;

        var targeted = context.WithTarget(candidate);
        foreach (var holds in tests)
        {
            if (!holds(targeted))
                return false;
        }
        return true;
    }
}
