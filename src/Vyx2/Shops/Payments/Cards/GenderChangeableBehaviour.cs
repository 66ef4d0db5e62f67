namespace Vyx2.Shops;

public abstract class GenderChangeableBehaviour : Component
{
    /// <param name="gender">"Girl" or "Boy".</param>
    public abstract void GenderChanged(string gender);
}
