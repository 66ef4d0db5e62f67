/*
 * Loads a player's avatar picture and shows it, cut by a mask if the style asks for it, between a
 * background and a foreground. Show calls Clean to drop the former picture, then Load tries the
 * path stored in the profile and, if that fails, a newly fetched one; the texture or the fallback
 * figure ends in Finish. The path and the token source describe the current profile load: one lets
 * Show skip a repeated request, the other lets Clean stop an outdated load. Generate has to run
 * before showing or styling, because it creates the elements.
 */
using Engine.Drawing;
using Zephra.Account;
using Zephra.Assets;
using Zephra.Creations;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Shows a player's avatar: the whole body or only the face. If its style has a background, the picture is cut to the same shape.</summary>
[UIBaseSetup(Element = TypeName, Owner = ZephraElement)]
public sealed class AvatarSnapshotUI : StyleableSnapshotUI
{
    public const string TypeName = "avatar-snapshot";
    public const string SnapshotTypeKey = "snapshot-type";

    /// <summary>
    /// Must match the text that ProfileManager.UpdateProfilesSnapshot stores as the path of a
    /// player without an avatar.
    /// </summary>
    private const string NotAvailable = "N/A";

    /// <summary>
    /// The path being loaded or last loaded for a profile. Clean sets it to null, so the next
    /// profile is loaded even if its path is the same.
    /// </summary>
    private string? snapshotPath;
    private CancellationTokenSource? running;
    private MaskUI cut = null!;

    public AvatarSnapshotType SnapshotType { get; private set; } = AvatarSnapshotType.Body;

    public ImageUI Background { get; private set; } = null!;

    public ImageUI Foreground { get; private set; } = null!;

    public SpinnerUI Spinner { get; private set; } = null!;

    protected override RectTransform PictureArea => cut.RectTransform;

    public override string GetTypeName() => TypeName;

    public override void Generate()
    {
        Background = Transform.AddElement<ImageUI>("Background");
        // Created before the base class generates its part, because PictureArea reads this field
        // and would fail on null.
        cut = Transform.AddElement<MaskUI>("Cut");
        base.Generate();
        Foreground = Transform.AddElement<ImageUI>("Foreground");
        Spinner = Transform.AddSpinner();
        Background.IsInteractable = false;
        Foreground.IsInteractable = false;
    }

    /// <summary>
    /// Shows a player's avatar, and for somebody who has left the figure that stands for everybody. Does nothing if the same picture is already shown
    /// or loading.
    /// </summary>
    public void Show(Profile? profile)
    {
        if (profile is null)
        {
            Clean();
            ShowFallback();
            return;
        }

        var path = GetSnapshotPath(profile);
        // An empty path never counts as the same picture, so a profile without one is tried again
        // at each call. "N/A" equals itself, so the fallback figure stays without a new load.
        if (!string.IsNullOrEmpty(snapshotPath) && path == snapshotPath)
            return;

        // Comes before the next lines because it resets the path, the spinner and the token source
        // that they set.
        Clean();
        snapshotPath = path;
        Spinner.Visible = true;
        running = new CancellationTokenSource();
        Load(profile, running.Token);
    }

    /// <summary>Shows a picture of a player whose profile is unknown; without a picture, the figure that stands for everybody.</summary>
    public async void Show(IAssetLoader<Texture>? picture)
    {
        Clean();
        try
        {
            if (picture is not null && await Picture.Load(picture) is { } texture)
                Finish(texture);
            else
                ShowFallback();
        }
        catch (OperationCanceledException)
        {
            // Another picture is shown meanwhile.
        }
    }

    public override void Clean()
    {
        base.Clean();
        snapshotPath = null;
        running?.Cancel();
        running = null;
        if (Spinner.IsAlive())
            Spinner.Visible = false;
    }

    public override bool IsFullyLoaded() => Loaded && Background.IsFullyLoaded() && cut.IsFullyLoaded() && Foreground.IsFullyLoaded() && Spinner.IsFullyLoaded();

    public override void WaitForFullyLoaded()
    {
        WaitFor(Background);
        WaitFor(cut);
        WaitFor(Foreground);
        WaitFor(Spinner);
    }

    public override void CleanStyle()
    {
        Background.CleanStyle();
        cut.CleanStyle();
        Foreground.CleanStyle();
        Spinner.CleanStyle();
        Background.Visible = cut.Mask.Enabled = false;
        Foreground.Visible = false;
    }

    public override void SetStyleProperties(Style? style)
    {
        if (style is not AvatarSnapshotStyle { Data: var data })
            return;

        // Background and mask are switched together: without a background there is no shape to cut
        // the picture to.
        Background.Visible = cut.Mask.Enabled = data.ShowBackground;
        if (data.ShowBackground)
        {
            var shape = data.GetBackgroundStyleData() ?? data.BackgroundStyle;
            Background.SetStyleProperties(shape);
            Background.RectTransform.SetOffsets(data.BackgroundPadding);
            // The mask gets the same style as the background, which gives the picture the same
            // outline.
            cut.Image.ShowStyle(shape);
        }

        data.PlacePicture(cut.RectTransform);

        Foreground.Visible = data.ShowForeground;
        if (data.ShowForeground)
        {
            Foreground.SetStyleProperties(data.GetForegroundStyleData());
            Foreground.RectTransform.SetOffsets(data.ForegroundPadding);
        }

        Spinner.SetStyleProperties(data.GetSpinnerStyleData() ?? data.SpinnerStyle);
    }

    protected override void OnSetPropertiesFromData(Dictionary<string, object?> data)
    {
        // Without the key the current type is kept.
        if (data.TryGetValue(SnapshotTypeKey, out var type))
            SnapshotType = ReadType(type);
        base.OnSetPropertiesFromData(data);
    }

    protected override void OnToData(Dictionary<string, object?> data)
    {
        base.OnToData(data);
        data.Add(SnapshotTypeKey, SnapshotType.ToString());
    }

    private AvatarSnapshotType ReadType(object? value)
    {
        // Text is compared with exact case, so "Face" gives Face, but "face" and unknown names
        // give Body. Numbers match only as long; a boxed int or null goes to the default case,
        // which reports it and keeps the current type.
        switch (value)
        {
            case string name:
                return name == nameof(AvatarSnapshotType.Face) ? AvatarSnapshotType.Face : AvatarSnapshotType.Body;
            case long number:
                return number == (int)AvatarSnapshotType.Face ? AvatarSnapshotType.Face : AvatarSnapshotType.Body;
            default:
                Report.Error($"Could not parse value type '{value?.GetType().Name}' for '{SnapshotTypeKey}'", PlaceOf(this));
                return SnapshotType;
        }
    }

    private string? GetSnapshotPath(Profile profile) =>
        SnapshotType == AvatarSnapshotType.Face ? profile.SnapshotFaceResourcePath : profile.SnapshotFullResourcePath;

    /// <summary>
    /// Loads the picture. If it is no longer at its known path, fetches the current path and tries once more. A path can only be fetched while
    /// somebody is signed in, and a screen may finish loading after that.
    /// </summary>
    private async void Load(Profile profile, CancellationToken ct)
    {
        try
        {
            // Both paths have to be present, whichever is shown. With a face path but no full
            // path, the first attempt already fetches.
            var isKnown = !string.IsNullOrEmpty(profile.SnapshotFullResourcePath) && !string.IsNullOrEmpty(profile.SnapshotFaceResourcePath);
            for (var attempt = 0; attempt < 2; attempt++)
            {
                // With known paths, attempt 0 uses the stored one and attempt 1 fetches first.
                // With a missing path both attempts fetch. When nobody is signed in neither does,
                // and attempt 1 loads the stored path again.
                if ((attempt > 0 || !isKnown) && DataModels.Get<UserSession>().IsLoggedIn())
                    await Managers.ProfileManager.UpdateProfileSnapshot(profile, ct);

                // Read again on each attempt because the fetch writes new paths into the profile;
                // Show then compares with the path really used.
                snapshotPath = GetSnapshotPath(profile);
                if (string.IsNullOrEmpty(snapshotPath) || snapshotPath == NotAvailable)
                    break;

                if (await Picture.Load(Managers.AssetManager.LoadUgcSnapshot(snapshotPath)) is { } texture)
                {
                    Finish(texture);
                    return;
                }
            }
        }
        catch (Exception e) when (e is OperationCanceledException || ct.IsCancellationRequested)
        {
            // Clean has already reset the element for whatever comes next, so a fallback here
            // could replace a newer picture. The filter also treats other errors after
            // cancellation this way.
            return;
        }
        catch (Exception e)
        {
            Report.Exception(e, $"Failed to load the snapshot of profile {profile.Id}");
        }

        // Reached after two loads without a texture, a missing or "N/A" path, or a reported error.
        ShowFallback();
    }

    private void ShowFallback()
    {
        // The fallback passes through Finish too, so it hides the spinner and is fitted like a
        // loaded picture.
        if (Managers.UIManager.UIConfig.AvatarSnapshotFallback is { } fallback)
            Picture.LoadFallback(Managers.AssetManager.LoadAssetAsync<Sprite>(fallback), Finish);
    }

    private void Finish(Texture texture)
    {
        Spinner.Visible = false;
        Picture.SetTexture(texture);
        Picture.FitInContainer();
        RaiseIfFullyLoaded();
    }
}
