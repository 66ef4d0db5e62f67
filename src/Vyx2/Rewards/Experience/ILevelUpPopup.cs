namespace Vyx2.Rewards;

/// <summary>Congratulates the player on the level that he has just reached.</summary>
public interface ILevelUpPopup
{
    void Open();
}
