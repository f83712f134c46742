/*
 * Configure sets the text, the marks and the link at once, and starts a routine for the picture
 * only if the entry names one. The routine downloads the file, decodes it in the background and
 * then puts it on the image. If the download fails or the decoding gives nothing, the image stays
 * as it was.
 */
using System.Collections;
using Stage;
using Stage.UI;
using zyv.core.networking.commands;

namespace vorn.src.menus;

/// <summary>One game of the catalog. Its picture comes when it comes.</summary>
public class CatalogEntryRenderer : Component, IOnDestroyed
{
    [Authored] protected internal Image image = null!;
    [Authored] protected internal Label displayText = null!;
    [Authored] protected internal SceneObject isNew = null!;
    [Authored] protected internal SceneObject isUpdated = null!;

    private Texture? picture;

    public string? linkURL { get; private set; }

    /// <param name="isUpdated">Not shown of a new one.</param>
    public CatalogEntryRenderer Configure(CatalogEntry entry, bool isNew, bool isUpdated)
    {
        displayText.Text = entry.displayText ?? "";
        (this.isNew.IsActive, this.isUpdated.IsActive) = (isNew, isUpdated && !isNew);
        linkURL = entry.androidLinkURL;
        if (!string.IsNullOrEmpty(entry.imageURL))
            StartRoutine(LoadImage(LoadCatalog.Folder + entry.imageURL));
        return this;
    }

    public void OpenLink()
    {
        if (!string.IsNullOrEmpty(linkURL))
            Host.Current.OpenInBrowser(linkURL);
    }

    /// <summary>
    /// The decoded texture belongs to this entry and goes with it; there is none if no picture
    /// came.
    /// </summary>
    public void OnDestroyed() => picture?.Destroy();

    private IEnumerator LoadImage(string address)
    {
        var request = new ZyvWebRequestCommand(address) { LogsErrors = false };
        yield return request;
        if (request.Status().Failed)
            yield break;

        var pictures = Host.Current.Pictures;
        // The decoder is fetched beforehand, so the background work doesn't ask Host.Current
        // itself. The sprite is made only once that work has ended.
        yield return new BackgroundWork(() => picture = pictures.Decode(address, request.Response.Data!));
        if (picture is not null)
            image.Sprite = new Sprite(picture);
    }
}
