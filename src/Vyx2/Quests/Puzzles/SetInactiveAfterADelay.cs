/*
 * Starts a new countdown each time the object is enabled and cancels it on disabling, so that an
 * old countdown does not cut short a later appearance.
 */
namespace Vyx2.Quests;

/// <summary>Hides its object some time after it has appeared.</summary>
public sealed class SetInactiveAfterADelay : Component
{
    private CancellationTokenSource? stay;

    [Authored]
    private float Delay { get; set; }

    protected override void OnEnabled()
    {
        // Linked to Lifetime, so the end of the component also ends the wait.
        stay = CancellationTokenSource.CreateLinkedTokenSource(Lifetime);
        Leave(stay.Token).Detach("An object stays too long");
    }

    protected override void OnDisabled() => stay?.Cancel();

    private async Task Leave(CancellationToken token)
    {
        await App.Loop.Seconds(Delay, token);
        SceneObject.SetActive(false);
    }
}
