/*
 * Applies the time of day to four lists of objects. The base class calls in through RefreshDayTime
 * or DoTransition, which turn the time into visible or not, and Show then carries that out for
 * each list. Sprites and meshes change only their alpha, either at once or over TransitionTime,
 * while other objects are switched on or off.
 */
using Engine.Drawing;
using Engine.Particles;
using Engine.Tweens;

namespace Vyx2.Rooms;

/// <summary>
/// Fades objects in by day or by night, and out again. Only one of the two should be set; if both are, the objects are visible by night.
/// </summary>
public sealed class DayNightTransition : DayNightTransitionBase
{
    private const string ColorProperty = "_Color";

    public bool VisibleAtNight { get; set; }

    public bool VisibleAtDay { get; set; }

    public List<MeshRenderer?> MeshRenderers { get; set; } = [];

    public List<SpriteRenderer?> SpriteRenderers { get; set; } = [];

    public List<ParticleSystem?> ParticleSystems { get; set; } = [];

    /// <summary>Objects that appear and disappear without fading.</summary>
    public List<SceneObject?> NormalSceneObjects { get; set; } = [];

    protected override void RefreshDayTime() => DoTransition(fastTransition: false);

    /// <summary>
    /// With neither flag set, nothing changes. With both set, Show runs twice and the night result
    /// comes last: by day it asks for alpha 1 and then for alpha 0.
    /// </summary>
    protected override void DoTransition(bool fastTransition)
    {
        if (VisibleAtDay)
            Show(IsDay(), fastTransition);
        if (VisibleAtNight)
            Show(IsNight(), fastTransition);
    }

    private static IEnumerable<T> Existing<T>(List<T?> entries, string kind)
        where T : class
    {
        // Entries that are empty or already destroyed are reported and skipped, so one gap in a
        // list does not keep the rest from changing. This happens anew on each transition.
        foreach (var entry in entries)
        {
            if (entry.IsAlive())
                yield return entry;
            else
                Report.Error(kind + " is null");
        }
    }

    private void Show(bool isVisible, bool isFast)
    {
        var alpha = isVisible ? 1f : 0f;
        foreach (var sprite in Existing(SpriteRenderers, "SpriteRenderer"))
        {
            // Keeps red, green and blue, so the tint survives being hidden and shown again.
            var color = sprite.Color with { A = alpha };
            if (isFast)
                sprite.Color = color;
            else
                sprite.TweenColor(color, TransitionTime);
        }

        // Meshes whose material is missing or has no such color property are left out, since there
        // is no alpha to change.
        foreach (var mesh in Existing(MeshRenderers, "MeshRenderer").Where(mesh => mesh.SharedMaterial?.Has(ColorProperty) == true))
        {
            var color = mesh.Material.GetColor(ColorProperty) with { A = alpha };
            if (isFast)
                mesh.Material.SetColor(ColorProperty, color);
            else
                mesh.Material.TweenColor(ColorProperty, color, TransitionTime);
        }

        foreach (var thing in Existing(NormalSceneObjects, "Normal scene object"))
            thing.SetActive(isVisible);

        foreach (var particles in Existing(ParticleSystems, "ParticleSystem"))
        {
            // A fast change clears the particles first, even if they are to be visible, so that
            // they start afresh.
            if (isFast)
                particles.Stop(clear: true);
            if (isVisible)
                particles.Play();
            else
                particles.Stop();
        }
    }
}
