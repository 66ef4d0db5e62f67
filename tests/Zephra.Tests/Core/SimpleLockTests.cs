/*
 * Checks the order in which SimpleLock admits its waiters, stepping the loop so that cancellations
 * and releases take effect.
 */
namespace Zephra.Tests;

public sealed class SimpleLockTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly SimpleLock simpleLock = new();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void The_lock_goes_round_in_the_order_of_arrival_past_those_who_gave_up()
    {
        using var giveUp = new CancellationTokenSource();
        runtime.Loop.Step(0.01);
        // The lock is free, so it is granted at once even though the token is already cancelled.
        var first = simpleLock.WaitAsync(new CancellationToken(canceled: true));
        var impatient = simpleLock.WaitAsync(giveUp.Token);
        var second = simpleLock.WaitAsync();
        var third = simpleLock.WaitAsync();
        Assert.True(first.IsCompletedSuccessfully);

        giveUp.Cancel();
        runtime.Loop.Step(0.01);
        Assert.True(impatient.IsCanceled);
        // Cancelling a waiter must not hand the lock on, as first still holds it.
        Assert.False(second.IsCompleted);

        // One release admits one waiter: second, because impatient has left the line, while third
        // goes on waiting.
        simpleLock.Release();
        runtime.Loop.Step(0.01);
        Assert.True(second.IsCompletedSuccessfully);
        Assert.False(third.IsCompleted);
    }
}
