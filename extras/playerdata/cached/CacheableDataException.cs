/*
 * Names the table concerned and a numeric code for what went wrong with it. Codes from 101 concern
 * the local store, those from 201 the server's messages.
 */
namespace zyv.core.cacheableMessages;

/// <summary>A table could not be had or kept. It travels as an <see cref="ErrorInfo"/> with one of these codes.</summary>
public sealed class CacheableDataException(string dataType, string? message, int errorCode, Exception? cause = null) : Exception(message, cause)
{
    public const int NONSPECIFIC_ERROR = 1;
    public const int STORAGE_UNAVAILABLE_ERROR = 101;
    public const int STORAGE_WRITE_ERROR = 102;
    public const int CHECKSUM_MATCH_STORAGE_READ_ERROR = 103;
    public const int CHECKSUM_DIFF_STORAGE_READ_ERROR = 104;
    public const int CACHED_CHECKSUM_FORMAT_ERROR = 105;
    public const int CACHED_DATA_FORMAT_ERROR = 106;
    public const int CLEAR_DATA_FAILED_ERROR = 107;
    public const int SERVER_RESPONSE_ERROR = 201;
    public const int MULTIPART_MESSAGE_DUPLICATED = 202;
    public const int MULTIPART_MESSAGE_MISSING = 203;

    public string DataType => dataType;

    public int ErrorCode => errorCode;

    /// <summary>
    /// Lets the exception be passed wherever an ErrorInfo is expected, without being thrown:
    /// CachedDataProvider reports its own errors this way.
    /// </summary>
    public static implicit operator ErrorInfo(CacheableDataException exception) => new() { Code = exception.ErrorCode, Exception = exception };
}
