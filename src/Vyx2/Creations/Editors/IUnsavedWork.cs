namespace Vyx2.Creations;

/// <summary>Something open in which the player may have made choices that are not saved.</summary>
public interface IUnsavedWork
{
    /// <summary>Asks the player what to do with his choices, if there are any that he would lose elsewhere.</summary>
    /// <returns>False if he stays.</returns>
    Task<bool> MayLeave();
}
