using Vesk.attributes;

namespace zyv.core.sqlite;

/// <summary>How one attribute is kept in one column of a table.</summary>
public interface TableColumn
{
    /// <summary>The attribute's key.</summary>
    int AttributeEnum { get; }

    /// <summary>"TEXT", "INTEGER" or "REAL".</summary>
    string SQLType { get; }

    /// <summary>What is stored is the text form of the result.</summary>
    object ValueToSQL(IAttribute attribute);

    IMutableAttribute SQLToValue(string text);
}

/// <summary>A column for attributes of one kind of value.</summary>
public interface TableColumn<V> : TableColumn
{
    object ValueToSQL(IAttribute<V> attribute);
}
