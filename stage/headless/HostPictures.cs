namespace Stage.Drawing;

/// <summary>The running host's scene as a picture, with or without a window: for tests, and for people who want to look at a screen.</summary>
public static class HostPictures
{
    private static readonly ScreenRecorder Recorder = new(isForStills: true);
    private static readonly ScreenPicture Screen = new();

    /// <summary>What the screen shows now, in the host's screen size, as a PNG file.</summary>
    public static byte[] TakePicture(this Host host) =>
        Recorder.ToPng((int)host.ScreenSize.X, (int)host.ScreenSize.Y, Screen.Paint);

    /// <summary>Whether a window would have had to draw since this was last asked.</summary>
    public static bool TakeWishToDraw(this HeadlessHost host) => Redraw.TakeRequest();

    public static void SavePicture(this Host host, string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, host.TakePicture());
    }
}
