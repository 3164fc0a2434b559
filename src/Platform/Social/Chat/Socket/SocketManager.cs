/*
 * Keeps a line to the server open and hands what comes over it to the listeners of Socket.
 * KeepOpenAsync has TalkAsync open a line and hear its frames until the line is gone, pauses, and
 * starts again until Close. Each frame goes through Parser to Hear, which answers the handshake
 * and the pings, and on to HearMessage. IsOpen becomes true only when the server confirms the
 * namespace, and only HangUp drops the line and makes it false again.
 */
namespace KestromPlatform.Corvin.Database.DromelServer.Parser;

/// <summary>Speaks to a server by named events, and opens the line again whenever it breaks. Everything is told on the main thread.</summary>
public sealed class SocketManager
{
    const int ShortestPause = 1000, LongestPause = 10_000;

    /// <summary>How the server keeps a line alive, in milliseconds.</summary>
    sealed record Handshake(int pingInterval, int pingTimeout);

    readonly Uri address;
    readonly SocketOptions options;
    readonly RealWatch silence = new();
    SocketLine? line;
    /// <summary>
    /// In seconds: first the time to connect, then what the handshake of the line allows.
    /// </summary>
    double longestSilence;
    int pause = ShortestPause;
    bool isClosed;

    public SocketManager(Uri uri, SocketJsonParser parser, SocketOptions options)
    {
        // "http" becomes "ws" and so "https" becomes "wss". A port of -1 is left out of the
        // address, and a query in the given address is replaced.
        address = new UriBuilder(uri)
        {
            Scheme = uri.Scheme.Replace("http", "ws", StringComparison.Ordinal),
            Port = uri.IsDefaultPort ? -1 : uri.Port,
            Query = "EIO=4&transport=websocket",
        }.Uri;
        this.options = options;
        Parser = parser;
        Socket = new EventSocket(this);
    }

    public SocketJsonParser Parser { get; }
    /// <summary>That of the default namespace, the only one here.</summary>
    public EventSocket Socket { get; }
    public bool IsOpen { get; private set; }

    public EventSocket? Find(string space) => space == Socket.Namespace ? Socket : null;

    /// <summary>Once.</summary>
    public void Open() => KeepOpenAsync().Forget();

    /// <summary>For good.</summary>
    public void Close()
    {
        // Set before hanging up, so that the loop finds it and opens no further line.
        isClosed = true;
        HangUp();
    }

    internal void Send(OutgoingPacket packet)
    {
        // Without a line the packet is dropped. The text goes first and the bytes in their order,
        // since the placeholders refer to them by number.
        line?.Send(new SocketFrame(packet.Payload));
        foreach (var bytes in packet.Attachments) line?.Send(new SocketFrame(null, bytes));
    }

    async Task KeepOpenAsync()
    {
        while (!isClosed)
        {
            await TalkAsync();
            await Frame.DelayUnscaled(pause);
            // While no connection succeeds, the pauses are 1000, 2000, 4000, 8000 and then 10000.
            // A connect sets them back to 1000.
            pause = Math.Min(pause * 2, LongestPause);
        }
    }

    /// <summary>One line from its opening to its end.</summary>
    async Task TalkAsync()
    {
        line = new SocketLine(address, options.Headers());
        longestSilence = options.ConnectTimeout;
        silence.Restart();
        while (line != null)
        {
            while (line?.TryHear(out var frame) == true) Hear(frame);
            // Checked only after all waiting frames are heard, so the last words of a line that
            // has ended still arrive. Hearing a frame may have hung up, hence the line may be null
            // here.
            if (line?.IsOver == true || IsSilent) Lose();
            else await Frame.Until(() => line == null || line.HasNews || IsSilent);
        }
    }

    bool IsSilent => silence.Elapsed.TotalSeconds > longestSilence;

    void Lose()
    {
        if (line == null) return;
        // Told before HangUp, which lets go of the line and with it of the reason.
        Socket.Tell(EventSocket.Error, new SocketError(0, line.Failure ?? "The server has hung up or is silent"));
        HangUp();
    }

    void HangUp()
    {
        line?.Close();
        line = null;
        // A line that never got as far as a connect ends without a Disconnect. The state is
        // changed before the listeners are told, so they find it closed.
        if (!IsOpen) return;
        IsOpen = false;
        Socket.Tell(EventSocket.Disconnect);
    }

    /// <summary>Nonsense is told and left alone: the next message may make sense.</summary>
    void Hear(SocketFrame frame)
    {
        // Comes before the parsing, for even nonsense shows that the server is there.
        silence.Restart();
        try
        {
            if (Parser.Parse(this, frame) is { } packet) Hear(packet);
        }
        catch (Exception e)
        {
            Debugger.Error($"SocketManager :: a message was left out : {e.Message}");
        }
    }

    void Hear(IncomingPacket packet)
    {
        switch (packet.Transport)
        {
            case TransportType.Open:
                var told = Json.Read<Handshake>((string)packet.DecodedArg!)!;
                // Intervals of 25000 and 20000 allow 45 seconds of silence.
                longestSilence = (told.pingInterval + told.pingTimeout) / 1000d;
                // Sends `40`. The line is up, but the server must still admit us to the namespace,
                // which it does with a Connect of its own.
                Send(Parser.CreateOutgoing(TransportType.Message, $"{(int)PacketType.Connect}"));
                break;
            case TransportType.Ping:
                // The pong gives back the payload of the ping.
                Send(Parser.CreateOutgoing(TransportType.Pong, (string)packet.DecodedArg!));
                break;
            case TransportType.Close:
                HangUp();
                break;
            case TransportType.Message when packet.Namespace == Socket.Namespace:
                HearMessage(packet);
                break;
        }
    }

    void HearMessage(IncomingPacket packet)
    {
        switch (packet.Type)
        {
            case PacketType.Connect when !IsOpen:
                IsOpen = true;
                pause = ShortestPause;
                Socket.Tell(EventSocket.Connect, packet.Arguments);
                break;
            case PacketType.Disconnect:
                HangUp();
                break;
            case PacketType.Error:
                Socket.Tell(EventSocket.Error, packet.Arguments);
                // An error before the connect is a refusal, so the line is given up and tried
                // again after the pause. Later errors leave it open.
                if (!IsOpen) HangUp();
                break;
            case PacketType.Event or PacketType.BinaryEvent when IsOpen:
                Socket.Tell(packet.EventName, packet.Arguments);
                break;
        }
    }
}
