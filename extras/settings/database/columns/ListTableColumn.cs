using Vesk.attributes;
using Vesk.utils.ids;

namespace zyv.core.sqlite;

/// <summary>Items with commas between them, so no item may hold a comma.</summary>
public abstract class ListTableColumn<V> : TextTableColumn<V[]>
{
    public static readonly V[] EmptyList = [];

    public override object ValueToSQL(IAttribute<V[]> attribute) => string.Join(',', attribute.Value ?? EmptyList);

    public override IMutableAttribute SQLToValue(string text) => Factory(text == "" ? EmptyList : Array.ConvertAll(text.Split(','), Create));

    /// <summary>One item from its text.</summary>
    protected abstract V Create(string text);
}

public abstract class StringListTableColumn : ListTableColumn<string>
{
    protected sealed override string Create(string text) => text;
}

public abstract class IDListTableColumn<V> : ListTableColumn<V> where V : TypedID
{
    public static readonly V[] EmptyArray = EmptyList;
}
