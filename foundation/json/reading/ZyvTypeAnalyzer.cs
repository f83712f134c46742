namespace Vesk.json;

/// <summary>
/// Reads some types in a way of its own. Start-up finds every such class and registers it under the types it names.
/// </summary>
public abstract class ZyvTypeAnalyzer(params Type[] analyzedTypes)
{
    /// <summary>A generic definition stands for all types made from it.</summary>
    public IReadOnlyList<Type> AnalyzedTypes => analyzedTypes;

    /// <summary>
    /// Takes the tokens of exactly one value and returns true, or leaves them all and returns false: the value is then
    /// read the common way.
    /// </summary>
    public abstract bool Analyze(ZyvModelAnalyzer analyzer, MorePeekableStream tokens, Type targetType, out object? result);
}
