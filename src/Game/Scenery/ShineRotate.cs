using System.Numerics;

/// <summary>Turns its node without end, in degrees a second about its own axes.</summary>
public sealed class ShineRotate : Component
{
    public float xSpeed, ySpeed, zSpeed;

    protected override void EachFrame()
    {
        var turn = new Vector3(xSpeed, ySpeed, zSpeed) * (Frame.Delta * MathF.PI / 180);
        Node.LocalTurn *= Quaternion.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z);
    }
}
