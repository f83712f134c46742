namespace zyv.core.duzaRozuv;

/// <summary>Tags for the templates of prompts that show news.</summary>
public static class DuzaRozuvPromptFlavors
{
    public const string DuzaRozuvTiles = "DuzaRozuvTiles";
    public const string DuzaRozuvNews = "DuzaRozuvNews";
    public const string DuzaRozuvAlert = "DuzaRozuvAlert";
}
