using Vesk.json;
using zyv.core.networking.downloadHandlers;

namespace zyv.core.networking.commands;

/// <summary>Posts an object as JSON.</summary>
public class SubmitWWWPostingJSON(string url, object postData, IReadOnlyDictionary<string, string>? headers = null, ZyvDownloadHandler? downloadHandler = null)
    : HttpPostRequest(url, JSON.ToJSON(postData), headers, downloadHandler, DefaultTimeoutSeconds, MarkAsJson)
{
    public bool Success => Response.Success;

    public string? ErrorMessage => Response.ErrorMessage;

    public string? ResponseContent => Response.Text;

    private static void MarkAsJson(TamsaWebRequest request) => request.UploadHandler!.ContentType = "application/json";
}
