using System.Text;
using KestromModule.Core;

namespace Fennoway.Tests.Game;

public class CoreHelperTests
{
    [Theory]
    [InlineData("a,,b", "a||b")]
    [InlineData("a,b,", "a|b")]
    [InlineData("\"x\"\"y\",z", "x\"y|z")]
    [InlineData("\"ab\"cd,e", "ab|e")]
    [InlineData("\"one, two\\nthree\",4", "one, two\nthree|4")]
    [InlineData("\"open", "open")]
    public void A_line_of_a_table_is_cut_into_fields(string line, string fields)
    {
        using var reader = new CsvFileReader(new MemoryStream(Encoding.UTF8.GetBytes(line + "\n\nnever read")));
        var row = new CsvRow();
        Assert.True(reader.ReadRow(row));
        Assert.Equal(fields, string.Join("|", row));
        Assert.False(reader.ReadRow(row));
    }

    [Theory]
    [InlineData("German", "Möchtest du deine Käufe wiederherstellen?")]
    [InlineData("Finnish", "Do you want to restore your purchases?")]
    public void The_old_tables_speak_the_devices_language(string language, string text)
    {
        using var test = new TestHost();
        Device.Info = Device.Info with { Language = language };
        Assert.Equal(text, Locale.GetString("restore_message"));
        Assert.Equal("unknown", Locale.GetString("unknown"));
        Assert.Empty(test.Failures);
    }

    [Fact]
    public void A_pool_grows_when_all_are_taken()
    {
        using var test = new TestHost();
        Resources.Register("Thing", () => new Node());
        var pool = new ObjectRecycler(Resources.Build("Thing")!, 1);
        var heard = "";
        pool.onObjectRecyclerChanged += (free, all) => heard += $"{free}/{all} ";
        var first = pool.nextFree;
        var second = pool.nextFree;
        pool.freeObject(first);
        Assert.Same(first, pool.nextFree);
        Assert.NotSame(first, second);
        Assert.Equal("0/1 0/2 1/2 0/2 ", heard);
    }

    [Fact]
    public void Round_meshes_close()
    {
        var spot = new PlaneRoundSpotObject { divideCount = 3 };
        Assert.Equal([3, 0, 1, 3, 1, 2, 3, 2, 0], spot.BuildTriangles());
        Assert.Equal(4, spot.BuildVertices().Length);
        spot.innerRadius = 0.5f;
        Assert.Equal([4, 5, 1, 4, 1, 0], spot.BuildTriangles()[^6..]);
        Assert.Equal(0.25f, spot.BuildVertices()[0].Y, 0.001f);
    }
}
