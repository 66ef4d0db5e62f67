using System.Numerics;
using Engine.Tweens;

namespace Vyx2.MiniGames;

/// <summary>Turns the light of the moon to the contestant whom the player has just rated.</summary>
public sealed class MoonSpotlight : ZephraBehaviour
{
    private const float SecondsOfTurn = 0.7f;

    [Authored]
    private DressUpContestants Contestants { get; set; } = null!;

    /// <summary>The lights, one in each scenery. Without rotation they point straight down.</summary>
    [Authored]
    private Transform[] Lights { get; set; } = [];

    protected override void OnStart() => Contestants.ProfileRated += OnProfileRated;

    protected override void OnDestroyed() => Contestants.ProfileRated -= OnProfileRated;

    private void OnProfileRated(string profileId, int rating, bool force)
    {
        if (Contestants.Podiums.FirstOrDefault(podium => podium.ProfileId == profileId) is not { } podium)
            return;

        foreach (var light in Lights.Where(light => light.SceneObject.ActiveInHierarchy))
        {
            var way = podium.Transform.Position + Vector3.UnitY - light.Position;
            App.Tweens.Kill(light);
            light.TweenLocalEuler(new Vector3(0f, 0f, MathF.Atan2(way.X, -way.Y) * Maths.RadiansToDegrees), SecondsOfTurn).SetEase(Ease.InOutSine);
        }
    }
}
