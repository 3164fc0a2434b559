using Pexmora;

namespace Fennoway.Tests.Foundation;

public sealed class SingletonComponentTests : IDisposable
{
    sealed class Hall : SingletonComponent<Hall>
    {
        public int Inits;
        protected override void Init() => Inits++;
    }

    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void The_first_one_stays_through_scenes_and_a_second_one_goes()
    {
        var first = new Node("Hall", Scene.Current.Root).Add<Hall>();
        var second = new Node("Other", Scene.Current.Root).Add<Hall>();
        host.Step();

        Assert.Same(first, Hall.Instance);
        Assert.Equal((1, 0), (first.Inits, second.Inits));
        Assert.False(second.IsAlive);
        Assert.True(second.Node.IsAlive);

        Scene.Register("play", () => new Node("Play"));
        Scene.Load("play");
        Assert.True(Hall.Instance.IsValid());
        Assert.Same(first, Hall.Instance);
    }

    [Fact]
    public void Without_one_a_new_one_is_made_and_told()
    {
        var warnings = new List<string>();
        Log.Written += line => warnings.Add(line.Text);
        Assert.Equal($"Temp Instance of {typeof(Hall).FullName}", Hall.Instance.Node.Name);
        Assert.Equal([$"No instance of {typeof(Hall).FullName}, a temporary one is created."], warnings);
    }
}
