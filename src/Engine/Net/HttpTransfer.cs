namespace Fennoway.Engine;

/// <summary>A request on its way. It never completes within the frame that began it.</summary>
public sealed class HttpTransfer
{
    /// <summary>What an answer of unknown length is measured against, so that its progress moves with every piece.</summary>
    const double UsualLength = 16 * 1024;

    readonly CancellationTokenSource abort = new();
    long received, length;

    internal HttpTransfer(HttpCall call) => Done = Run(call);

    /// <summary>0 while no answer came.</summary>
    public int Status { get; private set; }
    /// <summary>That of an error too.</summary>
    public byte[] Body { get; private set; } = [];
    /// <summary>By name in any letter case.</summary>
    public IReadOnlyDictionary<string, string> Headers { get; private set; } = new Dictionary<string, string>();
    /// <summary>None when an answer came, whatever its status.</summary>
    public string? Failure { get; private set; }
    public bool IsDone { get; private set; }
    public Task<HttpTransfer> Done { get; }

    public long Received => Interlocked.Read(ref received);

    /// <summary>0 to 1; moves with every piece received, also without a known length.</summary>
    public float Progress
    {
        get
        {
            if (IsDone) return 1;
            double got = Received, all = Interlocked.Read(ref length);
            return (float)(got / (all > 0 ? all : got + UsualLength));
        }
    }

    /// <summary>Ends it with a failure, unless it is done.</summary>
    public void Abort() => abort.Cancel();

    async Task<HttpTransfer> Run(HttpCall call)
    {
        // On another thread, so that the pieces cost no frames and a slow name server holds nothing up.
        var answer = Device.Info.Reach == Reach.None
            ? Task.FromResult(new HttpAnswer(0, Headers, [], "The device has no network"))
            : Task.Run(() => HttpExchange.Run(call, Receive, abort.Token));
        (Status, Headers, Body, Failure) = await Frame.Join(answer);
        IsDone = true;
        return this;
    }

    void Receive(int piece, long all)
    {
        Interlocked.Exchange(ref length, all);
        Interlocked.Add(ref received, piece);
    }
}
