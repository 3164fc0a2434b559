namespace Tessaro;

public interface ICloneable<out T>
{
    T Clone();
}
