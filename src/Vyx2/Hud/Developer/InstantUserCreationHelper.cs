using System.Numerics;
using Engine.Text;
using Engine.UI;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Offers a developer a fresh player with one click.</summary>
public static class InstantUserCreationHelper
{
    /// <param name="gender">Of the avatar.</param>
    /// <param name="uiHolder">Is hidden until the developer goes back or the creation fails.</param>
    /// <param name="button">The pattern.</param>
    /// <param name="offset">From the pattern to the new button.</param>
    /// <param name="parent">Of the new button.</param>
    public static void GenerateTestUserButton(string gender, SceneObject uiHolder, Button button, Vector2 offset, Transform parent)
    {
        var clone = button.SceneObject.Instantiate(parent);
        clone.SetActive(true);
        ((RectTransform)clone.Transform).AnchoredPosition = button.RectTransform.AnchoredPosition + offset;
        clone.GetAllInChildren<TextGraphic>()[0].Text = $"Test {gender.ToLowerInvariant()}";
        clone.Get<Button>()!.Clicked.Add(() => OpenTestUserChoice(uiHolder, gender));
    }

    private static void OpenTestUserChoice(SceneObject uiHolder, string gender)
    {
        uiHolder.SetActive(false);
        GenericPopupBuilder.Create()
            .WithHeader("Test player")
            .WithBody($"Do you want a registered user or guest user? \n Your password: {DeveloperConfig.Instance.TestPassword}")
            .WithAcceptButton("Registered User", _ => GenerateUser(withRegistration: true))
            .WithDeclineButton("Guest User", _ => GenerateUser(withRegistration: false))
            .WithBackButton(_ => ShowHolder())
            .Build()
            .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, CancellationToken.None)
            .Detach("The choice of test players could not be opened");

        void ShowHolder() => uiHolder.OrNull()?.SetActive(true);

        void GenerateUser(bool withRegistration)
        {
            var creation = new TestUserCreation(gender, withRegistration);
            creation.CreationFailed += ShowHolder;
            creation.GenerateUser().Detach("The test player could not be made");
        }
    }
}
