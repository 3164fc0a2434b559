using System.Collections;
using System.Numerics;
using KestromModule.PexoPool;

namespace Fennoway.Game;

/// <summary>An effect from the pool that goes back there by itself. Nothing uses it yet.</summary>
public sealed class EffectHandler : Recycler
{
    public Particles? particle { get; set; }
    public Animator? animator { get; set; }
    /// <summary>Seconds until it goes; with none it stays.</summary>
    public float effectSecond { get; set; } = 1;

    bool destroyed;
    string? stateName;

    public static EffectHandler? CreateEffect(string effectName, Node? parent, string? stateName = null)
    {
        if (Pool.GetItem<EffectHandler>(effectName, parent) is not { } effect) return null;
        (effect.Node.LocalPosition, effect.Node.LocalScale) = (Vector3.Zero, Vector3.One);
        (effect.destroyed, effect.stateName) = (false, stateName);
        effect.PlayState();
        return effect;
    }

    protected override void WhenEnabled()
    {
        particle?.Play();
        PlayState();
        if (effectSecond > 0) StartRoutine(Expire());
    }

    public void DestroyEffect()
    {
        if (destroyed) return;
        (destroyed, stateName) = (true, null);
        Pool.AbandonImmediate(Node);
    }

    void PlayState()
    {
        if (stateName != null) animator?.Play(stateName);
    }

    /// <summary>A routine, because it ends when the effect is given back sooner.</summary>
    IEnumerator Expire()
    {
        var end = Frame.Time + effectSecond;
        while (Frame.Time < end) yield return null;
        DestroyEffect();
    }
}
