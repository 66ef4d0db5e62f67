namespace Zephra.Core;

/// <summary>Lets work continue without anyone waiting for it.</summary>
public static class DetachedWork
{
    /// <summary>Reports an exception of the work together with its consequence. A cancellation is not reported.</summary>
    public static void Detach(this Task work, string failure) => _ = Watch(work, failure);

    private static async Task Watch(Task work, string failure)
    {
        try
        {
            await work;
        }
        catch (OperationCanceledException)
        {
            // The work is no longer needed.
        }
        catch (Exception e)
        {
            Report.Exception(e, failure);
        }
    }
}
