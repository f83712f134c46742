using Vesk.attributes;
using Vesk.utils;
using zyv.core.data;

namespace ravirorade.match;

/// <summary>The step of a choice for which a tutorial effect waits: 1 is an offer's root, 2 any other node.</summary>
public sealed class SelectionStageData(IHasAttributes attributes) : DataComponent, IVersionedModel
{
    private const int NoStage = -1;

    private readonly IAttribute<bool?> stage1Only = attributes.GetAttribute(CoreAttributes.SelectionStepOneOnly);
    private readonly IAttribute<bool?> stage2Only = attributes.GetAttribute(CoreAttributes.SelectionStepTwoOnly);

    public ulong Version => stage1Only.Version + stage2Only.Version;

    /// <summary>-1 for an effect that waits for none.</summary>
    public int SelectionStage => stage1Only.Value == true ? 1 : stage2Only.Value == true ? 2 : NoStage;

    public bool StageIsValid() => SelectionStage != NoStage;

    public override string ToString() => $"{nameof(SelectionStageData)}: Stage: {SelectionStage}";
}
