using Vesk.json;

namespace zyv.constraint;

public enum OperandType
{
    /// <summary>A property of the subject in question.</summary>
    Variable = 0,

    /// <summary>Whether another rule holds for that subject: 1 or 0.</summary>
    Child = 1,
    Constant = 2,

    /// <summary>For how many of all subjects another rule holds.</summary>
    Count = 3,
}

/// <summary>One side of a <see cref="ConstraintRule"/>.</summary>
public class ConstraintOperand
{
    [JsonName("operandType")] public OperandType operandType;
    [JsonName("variableName")] public string variableName = "";
    [JsonName("childRule")] public ConstraintRule? childRule;
    [JsonName("constantValue")] public int constantValue;
    [JsonName("countPredicate")] public ConstraintRule? countPredicate;

    private ConstraintRule Child => childRule ?? throw new InvalidOperationException("An operand of type Child needs a \"childRule\".");
    private ConstraintRule Predicate => countPredicate ?? throw new InvalidOperationException("An operand of type Count needs a \"countPredicate\".");

    public virtual int GetValue(IReadOnlyList<IConstraintSubject> subjects, IConstraintSubject current) => operandType switch
    {
        OperandType.Variable => current.GetPropertyValue(variableName),
        OperandType.Child => Child.Evaluate(subjects, current),
        OperandType.Constant => constantValue,
        OperandType.Count => subjects.Count(subject => Predicate.HoldsFor(subject, subjects)),
        _ => 0,
    };

    /// <summary>The properties that decide the value, whether or not the solver may change them.</summary>
    public IEnumerable<string> GetMutableProperties() => operandType switch
    {
        OperandType.Variable => [variableName],
        OperandType.Child => Child.GetMutableProperties(),
        OperandType.Count => Predicate.GetMutableProperties(),
        _ => [],
    };

    public override string ToString() => operandType switch
    {
        OperandType.Variable => variableName,
        OperandType.Child => $"({childRule})",
        OperandType.Constant => $"{constantValue}",
        OperandType.Count => $"Count of ({countPredicate})",
        _ => "",
    };
}
