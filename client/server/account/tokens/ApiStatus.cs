namespace zyv.core.platform.auth;

/// <summary>The answers of the account service that mean something to the client.</summary>
public enum ApiStatus
{
    UnknownError = 1,
    Success = 200,
    BadRequest = 400,
    EmailNotVerified = 401,
    Forbidden = 403,
    Unreachable = 404,
    Timeout = 408,
    InternalServerError = 500,
    ServiceUnavailable = 503,
}
