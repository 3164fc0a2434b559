/*
 * Turns a count and candidate colours into an ordered colour queue.
 */
namespace Tessaro;

public interface IColorCalculator
{
    Queue<ColorIndex> GenerateColorQueue(int queueCount, List<ColorIndex> colors);
}
