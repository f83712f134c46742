using System.Text;

namespace zyv.core.networking;

/// <summary>Fields to be posted as a browser would post them.</summary>
public sealed class WebForm
{
    private readonly List<string> fields = [];

    public byte[] Data => Encoding.UTF8.GetBytes(string.Join('&', fields));

    public Dictionary<string, string> Headers { get; } = new() { ["Content-Type"] = "application/x-www-form-urlencoded" };

    public void AddField(string name, string value) => fields.Add($"{Uri.EscapeDataString(name)}={Uri.EscapeDataString(value)}");
}
