/*
 * Chooses the background when the component is created. A valid configured mode wins; otherwise a
 * hash of the device id gives the group. SetVisibility then activates one list of pictures and
 * hides the other two, and LoginFlowController waits for IsLoaded before it shows the stage.
 */
using Vyx2.Core;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>Shows one of three backgrounds: sharp behind the two avatars to choose from, and blurred behind the one that is being dressed.</summary>
public sealed class LoginFlowStageController : Component
{
    private const int Groups = 3;

    /// <summary>
    /// Hidden pictures count too, and an empty list counts as loaded. Each picture needs a
    /// ZephraImage.
    /// </summary>
    public bool IsLoaded => ControlStage.Concat(BeachPodium).Concat(CityPodium).All(picture => picture.Get<ZephraImage>()!.IsLoaded());

    [Authored]
    private List<SceneObject> ControlStage { get; set; } = [];

    [Authored]
    private List<SceneObject> BeachPodium { get; set; } = [];

    [Authored]
    private List<SceneObject> CityPodium { get; set; } = [];

    public void SetVisibility(StageMode mode)
    {
        ControlStage.ForEach(picture => picture.SetActive(mode == StageMode.ControlStage));
        BeachPodium.ForEach(picture => picture.SetActive(mode == StageMode.BeachPodium));
        CityPodium.ForEach(picture => picture.SetActive(mode == StageMode.CityPodium));
    }

    public void SetVisibilityBasedOnGroup(int group)
    {
        // Groups are shifted by one to skip ABCTesting: group 0 gives ControlStage and group 2
        // CityPodium. Other numbers change nothing.
        if (group is >= 0 and < Groups)
            SetVisibility((StageMode)(group + 1));
    }

    protected override void OnCreated()
    {
        var mode = (StageMode)Managers.ConfigProvider.Get("abc_background_testing", 0);
        // A configured 2 gives BeachPodium, while 0 or an undefined value such as 7 leaves the
        // choice to the device id.
        if (mode != StageMode.ABCTesting && Enum.IsDefined(mode))
            SetVisibility(mode);
        else
            SetVisibilityBasedOnGroup(ABTestingGrouping.CalculateGroupWithHash(ServiceLocator.GetInstance<IDeviceInfo>().UserDeviceId, Groups));
    }
}
