/*
 * Evaluates a comparison of two integer operands for one subject at a time, and can mend a breach
 * by changing a property. Operands may hold further rules, so Evaluate recurses through GetValue,
 * with truth passed along as the number 1 or 0. AttemptSolve gathers the subjects that break the
 * rule and the properties its operands read, then lets TryChange test values by setting them on
 * the live subjects and evaluating again.
 */
using Vesk.json;

namespace zyv.constraint;

public enum ConstraintOperator
{
    Equals = 0,
    NotEquals = 1,
    LessThan = 2,
    LessThanOrEqual = 3,
    GreaterThan = 4,
    GreaterThanOrEqual = 5,
    And = 6,
    Or = 7,
    Implies = 8,
}

/// <summary>Compares two operands. A list of rules is kept when each of them holds for every subject.</summary>
public class ConstraintRule
{
    public const int ConstraintTrue = 1;
    public const int ConstraintFalse = 0;

    [JsonName("leftOperand")] public ConstraintOperand? l;
    [JsonName("operator")] public ConstraintOperator op;
    [JsonName("rightOperand")] public ConstraintOperand? r;

    /// <summary>What to tell when the rule is broken.</summary>
    [JsonName("failedMessage")] public string? failedMessage;

    private ConstraintOperand Left => l ?? throw new InvalidOperationException($"The rule \"{this}\" has no \"leftOperand\".");
    private ConstraintOperand Right => r ?? throw new InvalidOperationException($"The rule \"{this}\" has no \"rightOperand\".");

    /// <summary>1 when the rule holds for the current subject, else 0.</summary>
    public int Evaluate(IReadOnlyList<IConstraintSubject> subjects, IConstraintSubject current)
    {
        var left = Left.GetValue(subjects, current);
        // The right side is computed only when an arm needs it, so And with a left of 0 never
        // touches it. Logic tests for exactly 1 or 0: a left count of 2 with a right of 0 gives 0
        // for And, Or and Implies alike.
        var holds = op switch
        {
            ConstraintOperator.Equals => left == RightValue(),
            ConstraintOperator.NotEquals => left != RightValue(),
            ConstraintOperator.LessThan => left < RightValue(),
            ConstraintOperator.LessThanOrEqual => left <= RightValue(),
            ConstraintOperator.GreaterThan => left > RightValue(),
            ConstraintOperator.GreaterThanOrEqual => left >= RightValue(),
            ConstraintOperator.And => left == ConstraintTrue && RightValue() == ConstraintTrue,
            ConstraintOperator.Or => left == ConstraintTrue || RightValue() == ConstraintTrue,
            ConstraintOperator.Implies => left == ConstraintFalse || RightValue() == ConstraintTrue,
            _ => false,
        };
        return holds ? ConstraintTrue : ConstraintFalse;

        int RightValue() => Right.GetValue(subjects, current);
    }

    /// <summary>
    /// Union drops repeats and yields the left side's properties first, the order in which
    /// AttemptSolve tries them.
    /// </summary>
    public IEnumerable<string> GetMutableProperties() => Left.GetMutableProperties().Union(Right.GetMutableProperties());

    /// <summary>
    /// Looks for one change that makes the rule hold for a subject that breaks it, and leaves it in place. Without one,
    /// nothing changes.
    /// </summary>
    public bool AttemptSolve(IReadOnlyList<IConstraintSubject> subjects)
    {
        // The list is fixed before anything changes, because a trial value on one subject can
        // alter a Count by which others are judged.
        var failing = subjects.Where(subject => !HoldsFor(subject, subjects)).ToList();
        var properties = GetMutableProperties().ToList();
        return failing.Exists(subject => properties.Exists(property => TryChange(property, subject, subjects)));
    }

    internal bool HoldsFor(IConstraintSubject subject, IReadOnlyList<IConstraintSubject> subjects) =>
        Evaluate(subjects, subject) == ConstraintTrue;

    private bool TryChange(string property, IConstraintSubject subject, IReadOnlyList<IConstraintSubject> subjects)
    {
        if (subject.GetDomainForProperty(property) is not { } domain)
            return false;

        var before = subject.GetPropertyValue(property);
        foreach (var value in domain)
        {
            if (value == before)
                continue;
            subject.SetPropertyValue(property, value);
            // Only this subject is checked again. The change may break the rule for another, so
            // Solve tests all rules afterwards.
            if (HoldsFor(subject, subjects))
                return true;
        }
        subject.SetPropertyValue(property, before);
        return false;
    }

    public override string ToString() => $"{l} {op.ToString().ToLowerInvariant()} {r}";
}
