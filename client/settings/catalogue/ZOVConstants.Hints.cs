namespace ravirorade.utils;

public static partial class ZOVConstants
{
    /// <summary>The marks that a card or a pile can bear. Each is also the name of the flag that its hinter sets in an animator.</summary>
    public static class ZOVHintFlavors
    {
        /// <summary>The open choice offers it, or names it as the pile that a card will go to.</summary>
        public const string Selectable = "Strong";

        /// <summary>Picked, while more may still be picked.</summary>
        public const string Discard = "Discard";

        /// <summary>Offered, but a script allows only another one.</summary>
        public const string Filtered = "Filtered";

        /// <summary>The tutorial speaks of it.</summary>
        public const string Hinted = "Hinted";

        /// <summary>The card that is being dragged belongs here.</summary>
        public const string Drag = "Drag";

        /// <summary>That card is over it now.</summary>
        public const string Drop = "Drop";
    }
}
