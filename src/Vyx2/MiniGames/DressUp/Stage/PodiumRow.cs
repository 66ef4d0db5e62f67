/*
 * Slides the podiums to their places when the component is enabled, and puts them back at once
 * when it is disabled.
 */
using System.Numerics;
using Engine.Tweens;

namespace Vyx2.MiniGames;

/// <summary>Lets the podiums move to other places while this object is active.</summary>
public sealed class PodiumRow : Component
{
    private const float SecondsOfMove = 0.6f;

    private Vector3[] placesBefore = [];

    [Authored]
    private Transform[] Podiums { get; set; } = [];

    [Authored]
    private Vector3[] Places { get; set; } = [];

    protected override void OnEnabled()
    {
        // Must be read before the tweens start, because OnDisabled restores these positions.
        placesBefore = [.. Podiums.Select(podium => podium.LocalPosition)];
        foreach (var (podium, place) in Podiums.Zip(Places))
            podium.TweenLocalPosition(place, SecondsOfMove).SetEase(Ease.InOutSine);
    }

    protected override void OnDisabled()
    {
        foreach (var (podium, place) in Podiums.Zip(placesBefore).Where(pair => pair.First.IsAlive()))
        {
            // A tween that is still running would otherwise move the podium away again.
            App.Tweens.Kill(podium);
            podium.LocalPosition = place;
        }
    }
}
