namespace Fennoway.Tests.Engine;

public sealed class ParticlesTests : IDisposable
{
    readonly TestHost test = new();
    public void Dispose() => test.Dispose();

    [Fact]
    public void A_burst_flies_once_and_a_trail_until_it_is_stopped()
    {
        Picture[] dot = [Picture.Painted(4, 4, _ => { })];
        var burst = new Node("burst", test.Root).Add<Particles>(p => { p.Pictures = dot; p.AtOnce = 8; p.Life = 0.5f; });
        var trail = new Node("trail", test.Root).Add<Particles>(p => { p.Pictures = dot; p.PerSecond = 30; p.Life = 0.5f; });

        test.Steps(20);
        Assert.Equal(8, burst.Count);
        test.Steps(100);
        Assert.Equal(0, burst.Count);
        Assert.InRange(trail.Count, 14, 16);
        trail.Stop();
        test.Steps(31);
        Assert.Equal(0, trail.Count);
        Renderer.IsPlain = true;
        burst.Play();
        Assert.Equal(2, burst.Count);
    }
}
