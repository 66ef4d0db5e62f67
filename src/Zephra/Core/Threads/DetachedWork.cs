namespace Zephra.Core;

/// <summary>Work that goes on without whoever began it.</summary>
public static class DetachedWork
{
    /// <summary>Reports a failure with what it means; a cancelled end is silent.</summary>
    public static void Detach(this Task work, string failure) => _ = Watch(work, failure);

    private static async Task Watch(Task work, string failure)
    {
        try
        {
            await work;
        }
        catch (OperationCanceledException)
        {
            // Its owner is gone.
        }
        catch (Exception e)
        {
            Report.Exception(e, failure);
        }
    }
}
