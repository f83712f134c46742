using Stage.Animation;

namespace core.animation;

/// <summary>An animator ignores a parameter that it doesn't know; these tell beforehand.</summary>
public static class AnimatorExtentions
{
    public static AnimatorParameter? GetProperty(this Animator animator, int nameHash) =>
        animator.Parameters.FirstOrDefault(parameter => parameter.Hash == nameHash);

    public static bool HasProperty(this Animator animator, int nameHash) => animator.GetProperty(nameHash) is not null;
}
