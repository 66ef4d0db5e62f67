namespace Plays;

public sealed partial class Player
{
    /// <summary>Checks that the screen is whole once it has come to rest, and keeps a picture of it.</summary>
    public Player Shows(string picture)
    {
        Waits(0.3).SeesNothingCutOff().Picture(picture);
        return this;
    }
}
