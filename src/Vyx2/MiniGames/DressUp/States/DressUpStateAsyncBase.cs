namespace Vyx2.MiniGames;

/// <summary>The base class of states that do several things one after another.</summary>
public abstract class DressUpStateAsyncBase(DressUpController controller) : DressUpStateBase(controller)
{
    /// <summary>Waits for the given time. Returns false if the state has ended meanwhile.</summary>
    protected async Task<bool> IsStillThereAfter(double seconds)
    {
        await App.Loop.RealSeconds(seconds);
        return !HasExitted;
    }

    public override void OnExit()
    {
        base.OnExit();
        Dispose();
    }
}
