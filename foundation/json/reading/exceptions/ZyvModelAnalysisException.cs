namespace Vesk.json.exceptions;

/// <summary>A well-formed text that doesn't fit the type it is read as.</summary>
public sealed class ZyvModelAnalysisException : Exception
{
    public ZyvModelAnalysisException(Type type) : base($"Failed to analyze {type.Name}") { }

    public ZyvModelAnalysisException(Type type, string message) : base($"Failed to analyze {type.Name}: {message}") { }
}
