/*
 * Pairs a parameter's name and kind with one field per kind of value; applying it and describing
 * it each switch on the kind, so a new kind needs a branch in both.
 */
using System.Globalization;
using Stage.Animation;

namespace marro;

/// <summary>One setting of an animator's parameter, kept in a template until an effect applies it. Only the value of its kind counts.</summary>
public readonly record struct AnimationParameter(
    string name, ParameterKind paramType = ParameterKind.Bool, float floatValue = 0, int intValue = 0, bool boolValue = false)
{
    /// <summary>
    /// The invariant culture writes 0.5 with a point on every system.
    /// </summary>
    private string ValueText => paramType switch
    {
        ParameterKind.Float => floatValue.ToString(CultureInfo.InvariantCulture),
        ParameterKind.Int => intValue.ToString(CultureInfo.InvariantCulture),
        ParameterKind.Bool => boolValue.ToString(),
        ParameterKind.Trigger => "no value",
        _ => "",
    };

    public void Set(Animator animator)
    {
        switch (paramType)
        {
            case ParameterKind.Float:
                animator.SetFloat(name, floatValue);
                break;
            case ParameterKind.Int:
                animator.SetInt(name, intValue);
                break;
            case ParameterKind.Bool:
                animator.SetBool(name, boolValue);
                break;
            case ParameterKind.Trigger:
                // A trigger fires whatever the value fields hold, even with boolValue false.
                animator.SetTrigger(name);
                break;
        }
    }

    /// <summary>
    /// Replaces the record's generated text: a name of "Open" with all defaults gives
    /// "param:Open:Bool value: False".
    /// </summary>
    public override string ToString() => $"param:{name}:{paramType} value: {ValueText}";
}
