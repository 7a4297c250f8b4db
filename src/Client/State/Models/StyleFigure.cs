using Orvane.Model.Master;

namespace Orvane;

public static class StyleFigure
{
    extension(Model.Master.Style style)
    {
        /// <summary>The style's own dot figure, or else its character's; 0 when there is none.</summary>
        public int DotId => style.dot_id > 0 ? style.dot_id : CharacterContainer.Get(style.character_id)?.dot_id ?? 0;
    }
}
