namespace Zephra.Account;

public class MyVipIsNotVipEventHandler : IEventHandler<MyVipIsNotVipEvent>
{
    public void Execute(MyVipIsNotVipEvent e) => ShowBenefitsPopup().Detach("The player was not told what members get");

    /// <summary>Only a game knows what its members get.</summary>
    protected virtual Task ShowBenefitsPopup() => Task.CompletedTask;
}
