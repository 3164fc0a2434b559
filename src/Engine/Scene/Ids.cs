namespace Fennoway.Engine;

/// Numbers that no two things of the scene share.
static class Ids
{
    static int last;

    public static int Next() => Interlocked.Increment(ref last);
}
