namespace zyv.constraint;

/// <summary>Finds out which rules are broken, and mends what it can.</summary>
public static class ConstraintSolver
{
    public static bool IsSolved(IReadOnlyList<IConstraintSubject> subjects, IReadOnlyList<ConstraintRule> rules) =>
        rules.All(rule => IsKept(rule, subjects));

    /// <summary>Those that at least one subject breaks.</summary>
    public static List<ConstraintRule> GetFailingRules(IReadOnlyList<IConstraintSubject> subjects, IReadOnlyList<ConstraintRule> rules) =>
        [.. rules.Where(rule => !IsKept(rule, subjects))];

    /// <summary>Changes one property after another until every rule is kept. True when that is so.</summary>
    /// <remarks>
    /// It takes the first change that helps and never goes back, so it may miss a solution. A failed attempt leaves its
    /// changes on the subjects: solve copies when that matters.
    /// </remarks>
    public static bool Solve(IReadOnlyList<IConstraintSubject> subjects, IReadOnlyList<ConstraintRule> rules)
    {
        if (IsSolved(subjects, rules))
            return true;

        foreach (var rule in rules)
        {
            foreach (var subject in subjects)
            {
                if (!rule.HoldsFor(subject, subjects) && rule.AttemptSolve(subjects) && IsSolved(subjects, rules))
                    return true;
            }
        }
        return false;
    }

    private static bool IsKept(ConstraintRule rule, IReadOnlyList<IConstraintSubject> subjects) =>
        subjects.All(subject => rule.HoldsFor(subject, subjects));
}
