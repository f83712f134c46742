using System.Text;

namespace Logging;

/// <summary>Serves code that insists on a text writer for its chatter, which it swallows.</summary>
public sealed class LoggerTextWriter : TextWriter
{
    public override Encoding Encoding => Encoding.UTF8;

    // Every other operation of the base ends in one of these. The formatting ones are cut short: a bad format
    // would fail before the text gets here.
    public override void Write(char value) { }
    public override void Write(char[] buffer, int index, int count) { }
    public override void Write(ReadOnlySpan<char> buffer) { }
    public override void Write(string? value) { }
    public override void Write(object? value) { }
    public override void WriteLine(object? value) { }
    public override void Write(string format, object? arg0) { }
    public override void Write(string format, object? arg0, object? arg1) { }
    public override void Write(string format, object? arg0, object? arg1, object? arg2) { }
    public override void Write(string format, params object?[] arg) { }
    public override void Write(string format, params ReadOnlySpan<object?> arg) { }
    public override void WriteLine(string format, object? arg0) { }
    public override void WriteLine(string format, object? arg0, object? arg1) { }
    public override void WriteLine(string format, object? arg0, object? arg1, object? arg2) { }
    public override void WriteLine(string format, params object?[] arg) { }
    public override void WriteLine(string format, params ReadOnlySpan<object?> arg) { }
}
