namespace Pexmora;

static class PartialProgress
{
    /// <summary>For one of several equal parts of a work: reports its share to the whole, inside the call.</summary>
    public static IProgress<float>? Part(this IProgress<float>? whole, int index, int count) =>
        whole == null ? null : new Share(whole, index, count);

    sealed class Share(IProgress<float> whole, int index, int count) : IProgress<float>
    {
        public void Report(float value) => whole.Report((index + value) / count);
    }
}
