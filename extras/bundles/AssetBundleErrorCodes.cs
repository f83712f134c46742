/*
 * Gives each failure on the way to a manifest or bundle a number of its own, so that one int tells
 * which step failed and, where a server answered, with which status. The fixed codes stand for
 * themselves, while the Get_ methods choose between a NO_RESPONSE code and a prefix plus a number.
 * They keep no state and read the transfer as it is at that moment, so ask once it has ended.
 */
using zyv.core.networking;
using zyv.core.util;

namespace zyv.core.bundlemanager;

/// <summary>What can go wrong on the way to an asset that isn't part of the game. The codes of <see cref="ErrorInfo"/>, or texts of digits.</summary>
public static class AssetBundleErrorCodes
{
    public const int MANIFEST_VERSION_DOWNLOAD_NO_RESPONSE = 3700010;
    public const int MANIFEST_DOWNLOAD_NO_RESPONSE = 3700020;
    public const int BUNDLE_DOWNLOAD_DISK_FULL = 3700025;
    public const int BUNDLE_DOWNLOAD_NO_RESPONSE = 3700030;
    public const int BUNDLE_DOWNLOAD_TIMEOUT = 3700031;
    public const int BUNDLE_DOWNLOAD_UNKNOWN_ERROR = 3700035;
    public const int ASSET_REQUEST_BUNDLE_NULL = 3700040;
    public const int BUNDLE_REQUEST_NULL = 3700050;
    public const int BUNDLE_CRC_MISMATCH = 3700055;
    public const int BUNDLE_REQUEST_BUNDLE_NAME_NOT_IN_MANIFEST = 3700060;
    public const int BUNDLE_DOWNLOAD_DEFERRED = 3700065;
    public const int MANIFEST_DOWNLOAD_EXCEPTION_UNSPECIFIC = 3700100;

    /// <summary>The server's status is added to it, as to the two below.</summary>
    public const int MANIFEST_VERSION_DOWNLOAD_ERROR_PREFIX = 1700000;
    public const int MANIFEST_DOWNLOAD_ERROR_PREFIX = 1800000;
    public const int BUNDLE_DOWNLOAD_ERROR_PREFIX = 1900000;

    public const int BUNDLE_ASSET_MISSING_ERROR = 2000000;
    public const int BUNDLE_ASSET_TYPE_ERROR = 2000001;
    public const int CANT_WRITE_UNSPECIFIC_EXCEPTION = 2000010;
    public const int CANT_WRITE_NO_PERMISSION = 2000020;
    public const int CANT_WRITE_FILE_PATH_INVALID = 2000030;
    public const int CANT_PARSE_MANIFEST = 2000110;

    /// <summary>
    /// The bytes decide, not the status: with none received the result is 3700030, whatever the
    /// status. With some, and a status of 404, it is 1900000 + 404 = 1900404.
    /// </summary>
    public static int Get_BUNDLE_DOWNLOAD_ERROR(IWebTransfer www) =>
        www.BytesDownloaded > 0 ? BUNDLE_DOWNLOAD_ERROR_PREFIX + WWWUtil.GetStatusCode(www) : BUNDLE_DOWNLOAD_NO_RESPONSE;

    public static int Get_MANIFEST_DOWNLOAD_ERROR(IWebTransfer www) =>
        www.BytesDownloaded > 0 ? MANIFEST_DOWNLOAD_ERROR_PREFIX + WWWUtil.GetStatusCode(www) : MANIFEST_DOWNLOAD_NO_RESPONSE;

    /// <summary>
    /// Without a transfer there are no bytes to check, so the prefix is always used. Only a code
    /// from 0 to 99999 keeps the sum within the manifest's range, below
    /// BUNDLE_DOWNLOAD_ERROR_PREFIX.
    /// </summary>
    public static int Get_MANIFEST_DOWNLOAD_ERROR(ErrorInfo error) => MANIFEST_DOWNLOAD_ERROR_PREFIX + error.Code;

    public static int Get_MANIFEST_VERSION_DOWNLOAD_ERROR_PREFIX(TamsaWebRequest www) =>
        www.BytesDownloaded > 0 ? MANIFEST_VERSION_DOWNLOAD_ERROR_PREFIX + www.ResponseCode : MANIFEST_VERSION_DOWNLOAD_NO_RESPONSE;
}
