/*
 * Wraps one number as the answer to a step and compares by that number alone, so two answers of 3
 * are equal and share a hash code.
 */
using Vesk.json;

namespace Networking.selection.targetresponse;

/// <summary>The number chosen in one step.</summary>
public class IntTargetResponse : TargetResponse
{
    [JsonName("amount")] public int Amount;
    [JsonName("name")] public string name = nameof(IntTargetResponse);

    public IntTargetResponse() { }
    public IntTargetResponse(int a) => Amount = a;

    public override bool Equals(object? obj) => obj is IntTargetResponse other && Amount == other.Amount;
    public override int GetHashCode() => Amount.GetHashCode();
}
