/*
 * Lights a row of stars while the pressed pointer slides over it, and raises RatingSelected when
 * the player lets go. The stars form a chain through LesserStar and GreaterStar, and the methods
 * walk along it to light or darken the others. RatingStarContainer holds what they share: a press
 * sets IsSelecting, entering and leaving a star change TempSelection, and the release turns
 * TempSelection into SelectedRating. Without a press, the hover events change nothing.
 */
using Engine.Drawing;
using Engine.Particles;
using Engine.Tweens;
using Engine.UI;
using Vyx2.Assets;

namespace Vyx2.MiniGames;

/// <summary>One of the stars for rating a contestant. The player presses a star, may slide to another one, and releases it to confirm.</summary>
public sealed class RatingStar : ZephraBehaviour, IPressHandler, IHoverHandler
{
    public static readonly Color StarOffColor = Color.White.WithAlpha(0.5f);

    private const float SecondsOfBounce = 0.25f;
    private const float SecondsBetweenStars = 0.04f;

    /// <summary>
    /// Raised by the pressed star with the value of the star under the pointer, so a listener must
    /// subscribe to the whole row.
    /// </summary>
    public event Action<int>? RatingSelected;

    /// <summary>The rating that this star stands for. It increases along the row.</summary>
    [Authored]
    private int RatingValue { get; set; }

    [Authored]
    private RatingStarContainer Container { get; set; } = null!;

    [Authored]
    private SpriteRenderer StarOn { get; set; } = null!;

    [Authored]
    private SpriteRenderer StarOff { get; set; } = null!;

    [Authored]
    private SpriteRenderer StarDefaultRating { get; set; } = null!;

    [Authored]
    private RatingStar? LesserStar { get; set; }

    [Authored]
    private RatingStar? GreaterStar { get; set; }

    [Authored]
    private ParticleSystem SelectedParticle { get; set; } = null!;

    public void OnPointerDown(PointerEvent e)
    {
        if (e.IsPrimary)
            OnPointerDown();
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (e.IsPrimary)
            OnPointerUp();
    }

    public void OnPointerEnter(PointerEvent e) => OnEnter();

    public void OnPointerExit(PointerEvent e) => OnExit();

    public void OnPointerDown()
    {
        (Container.IsSelecting, Container.TempSelection) = (true, this);
        ShowRating();
    }

    public void OnEnter()
    {
        if (!Container.IsSelecting)
            return;

        Container.TempSelection = this;
        ShowRating();
    }

    public void OnExit()
    {
        // After the release the rating stays lit when the pointer leaves, since IsSelecting is
        // false by then.
        if (!Container.IsSelecting)
            return;

        // With no star under the pointer, a release confirms nothing.
        Container.TempSelection = null;
        if (Container.SelectedRating is { } selected)
        {
            selected.ShowRating();
        }
        else
        {
            // Nothing has been chosen yet, so the whole row goes dark: this star and the greater
            // ones first, then the lesser ones.
            TurnOffUpwards();
            LesserStar?.TurnOffDownwards();
        }
    }

    /// <summary>Confirms the rating. This event reaches the star on which the press began, even if the pointer is over another one now.</summary>
    public void OnPointerUp()
    {
        if (Container.TempSelection is { } chosen)
        {
            RatingSelected?.Invoke(chosen.RatingValue);
            Container.SelectedRating = chosen;
            chosen.Celebrate();
            AudioMappingController.Instance.PlaySound(DressUpSounds.SOUND_RATING_BUTTON);
        }

        Container.IsSelecting = false;
    }

    /// <summary>Marks the stars of the default rating, which a contestant gets if nobody rates him.</summary>
    public void SetDefaultRating(int defaultRatingValue) => StarDefaultRating.SceneObject.SetActive(defaultRatingValue >= RatingValue);

    public void SetRatedState()
    {
        StarOff.Color = StarOffColor;
        StarDefaultRating.SceneObject.SetActive(false);
    }

    /// <summary>
    /// Begins a new rating: forgets the earlier choice and undoes the dimming by SetRatedState.
    /// </summary>
    protected override void OnEnabled()
    {
        (Container.IsSelecting, Container.SelectedRating) = (false, null);
        StarOff.Color = Color.White;
        Light(false);
    }

    private void Light(bool isOn)
    {
        StarOn.SceneObject.SetActive(isOn);
        StarOff.SceneObject.SetActive(!isOn);
    }

    private void ShowRating()
    {
        // On the third of five stars this darkens 3, 4 and 5, then the loop lights 3, 2 and 1.
        TurnOffUpwards();
        for (var star = this; star is not null; star = star.LesserStar)
            star.Light(true);
    }

    private void TurnOffUpwards()
    {
        for (var star = this; star is not null; star = star.GreaterStar)
            star.Light(false);
    }

    private void TurnOffDownwards()
    {
        for (var star = this; star is not null; star = star.LesserStar)
            star.Light(false);
    }

    private void Celebrate()
    {
        SelectedParticle.SceneObject.SetActive(true);
        SelectedParticle.Play();
        var delay = 0f;
        // The bounce runs down the row: from the third star, the delays are 0, 0.04 and 0.08
        // seconds.
        for (var star = this; star is not null; star = star.LesserStar)
        {
            // Finishes a bounce that is still running, so that the new one does not start from a
            // half-changed scale.
            App.Tweens.Kill(star.Transform, complete: true);
            star.Transform.PunchScale(new System.Numerics.Vector3(-0.4f), SecondsOfBounce, vibrato: 2).SetDelay(delay);
            delay += SecondsBetweenStars;
        }
    }
}
