namespace Vyx2.MiniGames;

/// <summary>For states that show one thing after the other.</summary>
public abstract class DressUpStateAsyncBase(DressUpController controller) : DressUpStateBase(controller)
{
    /// <summary>False when the state has ended meanwhile.</summary>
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
