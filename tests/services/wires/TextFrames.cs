using System.Net.WebSockets;
using System.Text;

namespace Services.Wires;

/// <summary>Talks in texts over a websocket, each in a frame of its own.</summary>
public static class TextFrames
{
    public static async Task Say(this WebSocket socket, params string[] frames)
    {
        foreach (var frame in frames)
            await socket.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, endOfMessage: true, default);
    }

    /// <returns>The next text, or none if the other side has said goodbye.</returns>
    public static async Task<string?> Hear(this WebSocket socket, CancellationToken givenUp = default)
    {
        var frame = new MemoryStream();
        var chunk = new byte[4096];
        while (await socket.ReceiveAsync(chunk, givenUp) is { MessageType: not WebSocketMessageType.Close } fragment)
        {
            frame.Write(chunk, 0, fragment.Count);
            if (fragment.EndOfMessage)
                return Encoding.UTF8.GetString(frame.ToArray());
        }
        return null;
    }
}
