/*
 * Runs a transition's own preparation as one step of a queue, which ends when the transition calls
 * back with success or failure.
 */
namespace Zephra.UI;

internal sealed class ProcessInitializeTransition(SceneTransition transition) : ProcessEnqueueable
{
    public override string GetDescription() => nameof(ProcessInitializeTransition);

    public override float GetPercent() => 1f;

    protected override void OnExecute() => transition.Initialize(OnInitialized, Failed);

    private void OnInitialized()
    {
        // SceneTransitions.Show switches the object on again when it is needed.
        transition.SceneObject.SetActive(false);
        Done();
    }
}
