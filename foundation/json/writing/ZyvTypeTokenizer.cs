namespace Vesk.json;

/// <summary>
/// Writes some types in a way of its own. Start-up finds every such class and registers it under the types it names.
/// </summary>
public abstract class ZyvTypeTokenizer(params Type[] tokenizedTypes)
{
    /// <summary>A generic definition stands for all types made from it.</summary>
    public IReadOnlyList<Type> TokenizedTypes => tokenizedTypes;

    /// <summary>
    /// Writes exactly one value to the walker's tokens and returns true, or writes nothing and returns false: the value
    /// is then written the common way.
    /// </summary>
    public abstract bool Tokenize(ZyvModelWalker walker, object value);
}
