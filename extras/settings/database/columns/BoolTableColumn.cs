using Vesk.attributes;

namespace zyv.core.sqlite;

/// <summary>"True" or "False"; any other text is no value.</summary>
public abstract class BoolTableColumn : TextTableColumn<bool?>
{
    /// <summary>The attribute must have a value.</summary>
    public override object ValueToSQL(IAttribute<bool?> attribute) => attribute.Value!.Value;

    public override IMutableAttribute SQLToValue(string text) => Factory(text switch
    {
        "True" => true,
        "False" => false,
        _ => null,
    });
}
