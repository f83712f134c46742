using Vesk.attributes;

namespace zyv.core.sqlite;

/// <summary>A column that holds its values as text. The last class in the line says which attribute it is for.</summary>
public abstract class TextTableColumn<V> : TableColumn<V>
{
    public abstract int AttributeEnum { get; }

    public string SQLType => "TEXT";

    public object ValueToSQL(IAttribute attribute) => ValueToSQL((IAttribute<V>)attribute);

    public abstract object ValueToSQL(IAttribute<V> attribute);

    public abstract IMutableAttribute SQLToValue(string text);

    /// <summary>Makes the column's attribute with that value.</summary>
    protected abstract IMutableAttribute Factory(V value);
}
