namespace Fennoway.Benchmarks;

/// <summary>Everything that ./bench measures. To add something, add its line. A bar stands a quarter beyond the slowest of four runs on a quiet machine:
/// nearer it would be missed by chance, farther nobody would hear of what has become slow.</summary>
static class Bars
{
    public static readonly Bar[] All =
    [
        new("a frame of 10,000 live nodes, not drawn", Reach.AtMost(0.22, "ms"), Frames.OfManyNodes),
        new("memory taken in an idle frame", Reach.AtMost(0, "bytes"), Frames.BytesWhenIdle),
        new("memory taken in a frame of the map at rest", Reach.AtMost(18, "bytes"), Maps.BytesAtRest),
        new("start of a phase on a full board, colours included", Reach.AtMost(1.7, "ms"), Phases.StartOfFullBoard),
        new("the pieces of 60 karts for the next phase", Reach.AtMost(1.6, "ms"), Boards.Start),
        new("a frame of the full board, without colouring pixels", Reach.AtMost(0.18, "ms"), Boards.ProcessorTime),
        new("the full board at 540 x 960, without a graphics card", Reach.AtLeast(460, "frames/s"), () => Boards.FramesASecond(540, 960)),
        new("the full board at 1080 x 1920, without a graphics card", Reach.AtLeast(300, "frames/s"), () => Boards.FramesASecond(1080, 1920)),
        new("a list of 1,000 rows, a new row in every frame", Reach.AtLeast(350, "frames/s"), Lists.FramesASecond),
        new("the map flung over all levels at 540 x 960, without a graphics card", Reach.AtLeast(540, "frames/s"), Maps.FramesASecond),
        new("the log's panel filled anew from 2,000 lines", Reach.AtMost(0.19, "ms"), Logs.Search),
        new("a page of the leaderboards among 100,000 players", Reach.AtMost(27, "ms"), Leaderboards.Page),
        new("frames that the window shows at 540 x 960", Reach.AtLeast(320, "frames/s"), Programs.FramesASecond),
        new("start of the program to its first picture", Reach.AtMost(0.19, "s"), Programs.FirstPicture),
        new("start of the program to its moving start page", Reach.AtMost(0.6, "s"), Programs.FirstFrame),
        new("start of the program to a page that can be played", Reach.AtMost(0.9, "s"), Programs.FirstPage),
        new("the slowest frame on the way into a level, 540 x 960", Reach.AtMost(33, "ms"), () => Walk.SlowestFrame(540, 960)),
        new("the slowest frame on the way into a level, 1080 x 1920", Reach.AtMost(38, "ms"), () => Walk.SlowestFrame(1080, 1920)),
        new("a core's share for the home page at rest, 540 x 960", Reach.AtMost(9.6, "%"), () => Rest.Share(540, 960)),
        new("a core's share for the home page at rest, 1080 x 1920", Reach.AtMost(20, "%"), () => Rest.Share(1080, 1920)),
        new("memory after 25 levels, services running", Reach.AtMost(240, "MB"), Evening.Memory),
        new("memory of the running game", Reach.AtMost(195, "MB"), Programs.Memory),
        new("the published folder without its fonts", Reach.AtMost(58, "MB"), Programs.FolderSize),
    ];
}
