using zyv.core.data;

namespace zyv.core.duzaRozuv;

/// <summary>Names the template of an alert, and its picture.</summary>
public sealed class DuzaRozuvPrefabData(string? templateName) : BasicImage(templateName);
