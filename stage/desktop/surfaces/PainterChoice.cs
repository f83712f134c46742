namespace Stage.Desktop;

/// <summary>Whether the graphics card gets a try. The processor paints wherever it doesn't, or fails.</summary>
/// <param name="TakesAnyOpenGL">Even one that only imitates a card.</param>
/// <param name="Reason">For the log.</param>
internal readonly record struct PainterChoice(bool TriesGraphics, bool TakesAnyOpenGL, string Reason)
{
    private static readonly string[] SoftwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "Basic Render", "Software Renderer"];

    /// <summary>Linux tells without loading OpenGL, which takes as long as all the rest of the start.</summary>
    private static bool MayHaveCard =>
        !OperatingSystem.IsLinux() || (Directory.Exists("/dev/dri") && Directory.EnumerateFiles("/dev/dri", "renderD*").Any());

    public static PainterChoice OfThisMachine() => Of(Environment.GetEnvironmentVariable("STAGE_PAINTER"), MayHaveCard);

    /// <param name="wish">Has the last word: a way out for whoever has a faulty driver.</param>
    public static PainterChoice Of(string? wish, bool mayHaveCard) => wish switch
    {
        "graphics" => new(TriesGraphics: true, TakesAnyOpenGL: true, "STAGE_PAINTER asks for the graphics card"),
        "processor" => new(TriesGraphics: false, TakesAnyOpenGL: false, "STAGE_PAINTER asks for the processor"),
        _ => new(TriesGraphics: mayHaveCard, TakesAnyOpenGL: false, mayHaveCard ? "a graphics card comes first" : "there is no graphics card"),
    };

    /// <summary>OpenGL in software answers a click eight times later than the processor does on its own.</summary>
    public bool Takes(string renderer) =>
        TakesAnyOpenGL || !SoftwareRenderers.Any(name => renderer.Contains(name, StringComparison.OrdinalIgnoreCase));
}
