namespace Fennoway.Engine;

/// <summary>One sound in the mixer. The game sets its values, the device's thread reads them.</summary>
sealed class Track
{
    volatile float volume = 1, pitch = 1;
    volatile bool loops, isHeld, isStopped;
    volatile ISampleSource? source;

    ArraySegment<float> piece;
    int next;
    /// <summary>The two frames between which the present place lies.</summary>
    (float Left, float Right) before, after;
    double way = 2;
    float lastGain = float.NaN;

    public float Volume { set => volume = value; }
    public float Pitch { set => pitch = value; }
    public bool Loops { set => loops = value; }
    public bool IsHeld { set => isHeld = value; }
    public bool IsStopped { set => isStopped = value; }
    public ISampleSource? Source { set => source = value; }
    public bool HasEnded { get; private set; }

    /// <summary>False when nothing more will come.</summary>
    public bool AddTo(Span<float> block, float master, bool allHeld)
    {
        if (source is not { } from) return !(HasEnded = isStopped);
        var isQuiet = isStopped || isHeld || allHeld;
        var gain = isQuiet ? 0 : volume * master;
        // A jump in loudness is heard as a click: every change takes one block, only the beginning is sudden.
        if (float.IsNaN(lastGain)) lastGain = gain;
        if (isQuiet && lastGain == 0) return !(HasEnded = isStopped);
        var rise = (gain - lastGain) / (block.Length / 2);
        var step = Math.Max(0, pitch) * (double)from.Rate / Mixer.Rate;
        for (var i = 0; i < block.Length; i += 2)
        {
            if (!Reach(from)) return !(HasEnded = true);
            lastGain += rise;
            block[i] += lastGain * (before.Left + (after.Left - before.Left) * (float)way);
            block[i + 1] += lastGain * (before.Right + (after.Right - before.Right) * (float)way);
            way += step;
        }
        lastGain = gain;
        return true;
    }

    /// <summary>Moves on until the place lies between the two frames.</summary>
    bool Reach(ISampleSource from)
    {
        for (; way >= 1; way--)
        {
            before = after;
            if (!Pull(from)) return false;
        }
        return true;
    }

    bool Pull(ISampleSource from)
    {
        if (next == piece.Count)
        {
            (next, piece) = (0, from.Next());
            if (piece.Count == 0 && loops)
            {
                from.Rewind();
                piece = from.Next();
            }
            if (piece.Count == 0) return false;
        }
        after = (piece[next], piece[next + from.Channels - 1]);
        next += from.Channels;
        return true;
    }
}
