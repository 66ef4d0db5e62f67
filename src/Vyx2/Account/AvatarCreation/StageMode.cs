namespace Vyx2.Account;

public enum StageMode
{
    /// <summary>The id of the machine chooses one of the others.</summary>
    ABCTesting = 0,
    ControlStage = 1,
    BeachPodium = 2,
    CityPodium = 3,
}
