using System.Globalization;
using System.Runtime.CompilerServices;

namespace zyv.core;

/// <summary>
/// The outcome of something that may well fail (a request, a command, a stored file), as a value instead of an exception.
/// </summary>
public struct ErrorInfo : IEquatable<ErrorInfo>
{
    public static readonly ErrorInfo NONE;

    public int Code;
    public Exception? Exception;

    /// <summary>No code and no exception: a value of code 0 that carries an exception has failed.</summary>
    public readonly bool Succeeded => Equals(NONE);
    public readonly bool Failed => !Succeeded;

    public static implicit operator ErrorInfo(int code) => new() { Code = code };

    public static implicit operator ErrorInfo(Exception exception) =>
        new() { Code = CoreErrors.UNEXPECTED_EXCEPTION, Exception = exception };

    public readonly bool Equals(ErrorInfo other) => Code == other.Code && ReferenceEquals(Exception, other.Exception);
    public override readonly bool Equals(object? obj) => obj is ErrorInfo other && Equals(other);
    public override readonly int GetHashCode() => HashCode.Combine(Code, RuntimeHelpers.GetHashCode(Exception));

    public override readonly string ToString() => Exception is null
        ? string.Create(CultureInfo.InvariantCulture, $"[ErrorInfo: Code={Code}]")
        : string.Create(CultureInfo.InvariantCulture, $"[ErrorInfo: Code={Code}, Exception={Exception}]");
}
