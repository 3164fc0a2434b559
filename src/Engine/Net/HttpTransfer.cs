namespace Fennoway.Engine;

/// A request on its way. It never completes within the frame that began it.
public sealed class HttpTransfer
{
    /// What an answer of unknown length is measured against, so that its progress moves with every piece.
    const double UsualLength = 16 * 1024;

    readonly CancellationTokenSource abort = new();
    long received, length;

    internal HttpTransfer(HttpCall call) => Done = Run(call);

    /// 0 while no answer came.
    public int Status { get; private set; }
    /// That of an error too.
    public byte[] Body { get; private set; } = [];
    /// By name in any letter case.
    public IReadOnlyDictionary<string, string> Headers { get; private set; } = new Dictionary<string, string>();
    /// None when an answer came, whatever its status.
    public string? Failure { get; private set; }
    public bool IsDone { get; private set; }
    public Task<HttpTransfer> Done { get; }

    public long Received => Interlocked.Read(ref received);

    /// 0 to 1; moves with every piece received, also without a known length.
    public float Progress
    {
        get
        {
            if (IsDone) return 1;
            double got = Received, all = Interlocked.Read(ref length);
            return (float)(got / (all > 0 ? all : got + UsualLength));
        }
    }

    /// Ends it with a failure, unless it is done.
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
