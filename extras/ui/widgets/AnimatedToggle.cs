using Stage;
using Stage.Animation;
using Stage.Events;
using zyv.core;

namespace marro;

/// <summary>A tab of an <see cref="AnimatedToggleGroup"/>, for pointers only. The animator beside it has a trigger for each look.</summary>
public sealed class AnimatedToggle : Component, IOnPointerDown, IOnPointerUp, IOnClick
{
    private const string Normal = "Normal";
    private const string Pressed = "Pressed";
    private const string Highlighted = "Highlighted";

    private AnimatedToggleGroup group = null!;
    private Animator animator = null!;

    [Authored]
    public WiredEvent onSelected { get; } = new();

    /// <summary>Not while it is the selected one.</summary>
    public bool interactable { get; private set; }

    public void Init(AnimatedToggleGroup group)
    {
        this.group = group;
        animator = this.GetComponentOrThrow<Animator>();
        interactable = true;
    }

    public void OnPointerDown(PointerEventData pointer)
    {
        if (interactable)
            animator.SetTrigger(Pressed);
    }

    public void OnPointerUp(PointerEventData pointer)
    {
        if (interactable)
            animator.SetTrigger(Normal);
    }

    public void OnClick(PointerEventData pointer)
    {
        if (!interactable)
            return;

        // The release has just set it.
        animator.ResetTrigger(Normal);
        group.OnClick(this);
    }

    internal void ShowSelected(bool isSelected)
    {
        interactable = !isSelected;
        animator.SetTrigger(isSelected ? Highlighted : Normal);
    }
}
