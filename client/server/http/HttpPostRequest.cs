using System.Text;
using zyv.core.networking.downloadHandlers;

namespace zyv.core.networking.commands;

/// <summary>Posts bytes, a text or a form. Only the form brings a content type of its own.</summary>
public class HttpPostRequest(
    string url,
    byte[] postData,
    IReadOnlyDictionary<string, string>? headers = null,
    ZyvDownloadHandler? downloadHandler = null,
    int timeout = ZyvWebRequestCommand.DefaultTimeoutSeconds,
    Action<TamsaWebRequest>? requestInitializer = null)
    : ZyvWebRequestCommand(url, "POST", headers, downloadHandler, new UploadHandler(postData), timeout, requestInitializer)
{
    public HttpPostRequest(
        string url,
        string postData,
        IReadOnlyDictionary<string, string>? headers = null,
        ZyvDownloadHandler? downloadHandler = null,
        int timeout = DefaultTimeoutSeconds,
        Action<TamsaWebRequest>? requestInitializer = null)
        : this(url, Encoding.UTF8.GetBytes(postData), headers, downloadHandler, timeout, requestInitializer)
    {
    }

    public HttpPostRequest(
        string url,
        WebForm form,
        ZyvDownloadHandler? downloadHandler = null,
        int timeout = DefaultTimeoutSeconds,
        Action<TamsaWebRequest>? requestInitializer = null)
        : this(url, form.Data, form.Headers, downloadHandler, timeout, requestInitializer)
    {
    }
}
