using System.Net;

namespace zyv.core.obb;

/// <summary>What the check of an expansion file may find. It can also end with codes of <see cref="DownloadObbErrorCodes"/>.</summary>
public static class AssertObbErrorCodes
{
    public const int LOCAL_OBB_DOES_NOT_EXIST = 1;
    public const int LOCAL_OBB_PARTIAL_DOWNLOAD = 2;

    /// <summary>It has been deleted.</summary>
    public const int LOCAL_OBB_TOO_LARGE = 3;

    /// <summary>Followed by the HTTP status.</summary>
    public const int HEADER_DOWNLOAD_PREFIX = 1000000;

    public static int Get_HEADER_ERROR(int code) => HEADER_DOWNLOAD_PREFIX + code;

    /// <summary>Whether another look would find the same.</summary>
    public static bool Is_Terminal_Error(ErrorInfo status) => status.Code
        is LOCAL_OBB_DOES_NOT_EXIST
        or LOCAL_OBB_PARTIAL_DOWNLOAD
        or LOCAL_OBB_TOO_LARGE
        or DownloadObbErrorCodes.LOCAL_OBB_CHECKSUM_MISMATCH
        or DownloadObbErrorCodes.REMOTE_OBB_DOES_NOT_EXIST;
}

/// <summary>How the download of an expansion file may fail.</summary>
public static class DownloadObbErrorCodes
{
    /// <inheritdoc cref="AssertObbErrorCodes.HEADER_DOWNLOAD_PREFIX"/>
    public const int DOWNLOAD_PREFIX = 1000000;

    /// <summary>It is under way, or broke off.</summary>
    public const int DOWNLOAD_INCOMPLETE = 1000001;
    public const int STORAGE_INSUFFICIENT = 1000002;
    public const int NO_INTERNET_CONNECTION = 1000003;
    public const int LOCAL_OBB_CHECKSUM_MISMATCH = 1000004;
    public const int EXTERNAL_STORAGE_NOT_AVAILABLE = 1000005;
    public const int REMOTE_OBB_DOES_NOT_EXIST = DOWNLOAD_PREFIX + (int)HttpStatusCode.Forbidden;

    public static int Get_DOWNLOAD_ERROR(int statusCode) => DOWNLOAD_PREFIX + statusCode;
}
