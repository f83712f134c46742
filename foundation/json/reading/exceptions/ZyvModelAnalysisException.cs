namespace Vesk.json.exceptions;

/// <summary>A well-formed text that doesn't fit the type it is read as.</summary>
public sealed class ZyvModelAnalysisException : Exception
{
    public ZyvModelAnalysisException(Type type) : base($"Failed to analyze {type.Name}") { }

    public ZyvModelAnalysisException(Type type, string message) : base($"Failed to analyze {type.Name}: {message}") { }

    /// <summary>A token stands where none of its kind may.</summary>
    public ZyvModelAnalysisException(Type type, Token token, string error = ZyvModelAnalyzer.ErrorUnexpectedToken)
        : this(type, string.Format(error, token.Kind))
    {
    }
}
