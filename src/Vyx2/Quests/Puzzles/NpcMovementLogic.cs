using System.Numerics;
using Engine.Navigation;

namespace Vyx2.Quests;

/// <summary>Lets an animal wander through the room.</summary>
public sealed class NpcMovementLogic : Component
{
    private const int FarthestCoordinate = 10;
    private const float ReachOfSample = 10f;
    private const float ArrivalDistance = 0.05f;
    private const double SecondsOfRest = 1;

    private CancellationTokenSource? walk;

    /// <summary>The picture of the animal. It is mirrored when the animal walks to the left.</summary>
    [Authored]
    private Transform? Picture { get; set; }

    protected override void OnEnabled()
    {
        walk = CancellationTokenSource.CreateLinkedTokenSource(Lifetime);
        Wander(SceneObject.GetOrAdd<NavigationAgent>(), walk.Token).Detach("An animal stands still");
    }

    protected override void OnDisabled() => walk?.Cancel();

    private async Task Wander(NavigationAgent agent, CancellationToken token)
    {
        // The navigation surface is created after the first objects of a room.
        await App.Loop.Until(() => App.Navigation.Surface is not null, token);
        while (true)
        {
            if (App.Navigation.TrySample(DrawPlace(), ReachOfSample, out var destination))
            {
                TurnTowards(destination);
                agent.SetDestination(destination);
                await App.Loop.Until(() => agent.RemainingDistance <= ArrivalDistance, token);
            }

            await App.Loop.Seconds(SecondsOfRest, token);
        }
    }

    private static Vector3 DrawPlace() =>
        new(SharedRandom.Range(-FarthestCoordinate, FarthestCoordinate), 0f, SharedRandom.Range(-FarthestCoordinate, FarthestCoordinate));

    /// <summary>Turns the picture to the left or right. On the screen, both the x and the z axis of the floor point to the right.</summary>
    private void TurnTowards(Vector3 destination)
    {
        var way = destination - Transform.Position;
        Picture?.LocalScale = Picture.LocalScale with { X = MathF.Abs(Picture.LocalScale.X) * (way.X + way.Z < 0f ? -1f : 1f) };
    }
}
