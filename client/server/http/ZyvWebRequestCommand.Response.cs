using System.Text;

namespace zyv.core.networking.commands;

public partial class ZyvWebRequestCommand
{
    /// <summary>What came back, as far as anything did.</summary>
    /// <param name="Data">None if the body went into a file.</param>
    /// <param name="Code">The HTTP status; 0 if none came, and <see cref="ErrorCodes.NetworkError"/> without a network.</param>
    /// <param name="ErrorMessage">Why the answer isn't whole. None for an error status.</param>
    public readonly record struct WebResponseData(byte[]? Data, int Code, IReadOnlyDictionary<string, string>? Headers, string? ErrorMessage)
    {
        public string? Text => Data is null ? null : Encoding.UTF8.GetString(Data);

        public bool Success => !HasHttpError && !HasNetworkError;

        public bool HasHttpError => Code > 399;

        public bool HasNetworkError => ErrorMessage is not null;

        /// <summary>Without the body, which may be a token.</summary>
        public override string ToString() => $"[WebResponseData: Code={Code}, ErrorMessage={ErrorMessage}]";
    }
}
