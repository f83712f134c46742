namespace Services;

/// <summary>Gives out the news, to whoever asks, and their pictures. It begins with samples.</summary>
internal sealed class NewsService
{
    private readonly Dictionary<string, byte[]> pictures = SampleNews.Pictures;

    /// <summary>The JSON of the feed.</summary>
    public string Feed { get; set; } = SampleNews.Feed;

    /// <summary>The names of those that were asked for, the oldest first.</summary>
    public List<string> PicturesAsked { get; } = [];

    public void Open(Door door)
    {
        door.Get("/news/v1/get", request => request.Query("client") != "" && request.Query("platform") != "" ? Feed : throw new Refusal(400, "No client."));
        door.GetFile("/news/{client}/{**picture}", request => FindPicture(request.Route("picture")));
    }

    public void AddPicture(string name, byte[] content) => pictures[name] = content;

    /// <param name="name">None where the address ends before it.</param>
    private byte[] FindPicture(string? name)
    {
        PicturesAsked.Add(name ?? "");
        return pictures.GetValueOrDefault(name ?? "") ?? throw new Refusal(404, "No picture.");
    }
}
