namespace Vyx2.Creations;

/// <summary>All unsaved work that is open. Whatever leads the player to another room, game or editor asks here first.</summary>
public static class UnsavedWork
{
    /// <summary>Asks the player about everything that he would lose elsewhere. What lies on top comes first.</summary>
    /// <param name="except">What he is asked about otherwise.</param>
    /// <returns>False if he stays.</returns>
    public static async Task<bool> MayLeave(IUnsavedWork? except = null)
    {
        foreach (var open in App.Scenes.FindAll<IUnsavedWork>().AsEnumerable().Reverse())
        {
            if (open != except && !await open.MayLeave())
                return false;
        }

        return true;
    }
}
