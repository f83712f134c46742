namespace Vesk.json;

/// <summary>
/// How the values of one type are written and read. It is worked out once, at the type's first use; reflection has no
/// part in it after that.
/// </summary>
internal abstract class TypePlan
{
    public abstract void WriteUntyped(ZyvModelWalker walker, object value);

    public abstract object? ReadUntyped(MorePeekableStream tokens);

    /// <summary>Reads an object whose class has been settled, by an envelope or a hint: neither is looked for again.</summary>
    public virtual object? ConsumeObject(MorePeekableStream tokens) => ReadUntyped(tokens);
}

/// <inheritdoc/>
internal abstract class TypePlan<T> : TypePlan
{
    /// <param name="value">Is exactly a <typeparamref name="T"/>: other classes have plans of their own.</param>
    public abstract void Write(ZyvModelWalker walker, T value);

    /// <summary>Null in the text gives the default of the type.</summary>
    public abstract T? Read(MorePeekableStream tokens);

    public sealed override void WriteUntyped(ZyvModelWalker walker, object value) => Write(walker, (T)value);

    public sealed override object? ReadUntyped(MorePeekableStream tokens) => Read(tokens);
}
