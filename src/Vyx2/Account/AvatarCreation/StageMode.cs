namespace Vyx2.Account;

public enum StageMode
{
    /// <summary>The id of the machine decides which of the other backgrounds is used.</summary>
    ABCTesting = 0,
    ControlStage = 1,
    BeachPodium = 2,
    CityPodium = 3,
}
