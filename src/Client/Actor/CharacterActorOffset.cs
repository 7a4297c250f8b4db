/*
 * Keeps the X and Y places of the marks around a dot figure and lets them be read or changed by
 * kind. The outer Get chooses a table by figure size; the table's own Get joins a pair of fields
 * into a vector, and Set writes one axis of a pair. A new kind needs a case in both switches:
 * without one it reads as zero and its writes are lost. The tables are shared objects, so a Set
 * shows for everyone who holds the same one.
 */
using System.Numerics;

namespace Orvane;

/// <summary>Where the marks around a dot figure stand, in pixels of the screen from the figure.</summary>
public sealed class CharacterActorOffset : SOSingletonBase<CharacterActorOffset>
{
    /// <summary>
    /// Only Effect gets this depth; the other kinds lie at 0.
    /// </summary>
    public const float INITIAL_EFFECT_Z = -1;

    public enum Type
    {
        Small = 0,
        Medium = 1,
        Large = 2,
    }

    /// <summary>
    /// Fields not named here stay 0, so all X places are 0. The effect, inspiration and overdrive
    /// heights are below 1 while the others run into tens, so do not carry a number from one group
    /// to the other.
    /// </summary>
    public OffsetBase SmallCharacterData = new()
    {
        shadowY = -15,
        cursorY = 54,
        popUpY = 118,
        popUpBottomY = -64,
        inspirationY = 0.38f,
        damageY = 30,
        parameterY = -64,
        effectY = 0.08f,
        overDriveY = 0.08f,
    };

    /// <summary>
    /// Only Small has a table; callers must expect null for Medium and Large.
    /// </summary>
    public OffsetBase? Get(Type type) => type == Type.Small ? SmallCharacterData : null;

    /// <summary>The places for one size of figure.</summary>
    public sealed class OffsetBase
    {
        public float shadowX,
            shadowY,
            cursorX,
            cursorY,
            effectX,
            effectY,
            popUpX,
            popUpY,
            inspirationX,
            inspirationY,
            popUpBottomX,
            popUpBottomY,
            damageX,
            damageY,
            parameterX,
            parameterY,
            overDriveX,
            overDriveY;

        /// <summary>
        /// Inside OffsetBase this hides the outer Type, so here the word means a kind of mark, not
        /// a figure size.
        /// </summary>
        public enum Type
        {
            Shadow = 0,
            Cursor = 1,
            Effect = 2,
            PopUp = 3,
            Inspiration = 4,
            PopUpBottom = 5,
            Damage = 6,
            Parameter = 7,
            OverDrive = 8,
        }

        public enum Axis
        {
            X = 0,
            Y = 1,
        }

        /// <summary>
        /// On the small table, Effect gives (0, 0.08, -1) and Cursor gives (0, 54, 0).
        /// </summary>
        public Vector3 Get(Type type) =>
            type switch
            {
                Type.Shadow => new(shadowX, shadowY, 0),
                Type.Cursor => new(cursorX, cursorY, 0),
                Type.Effect => new(effectX, effectY, INITIAL_EFFECT_Z),
                Type.PopUp => new(popUpX, popUpY, 0),
                Type.Inspiration => new(inspirationX, inspirationY, 0),
                Type.PopUpBottom => new(popUpBottomX, popUpBottomY, 0),
                Type.Damage => new(damageX, damageY, 0),
                Type.Parameter => new(parameterX, parameterY, 0),
                Type.OverDrive => new(overDriveX, overDriveY, 0),
                _ => default,
            };

        public void Set(Type type, Axis axis, float value)
        {
            // Both references start on this local, so a kind without a case writes here and
            // changes no field.
            float nowhere = 0;
            ref float x = ref nowhere,
                y = ref nowhere;
            // The ref assignments point x and y at the fields; without ref they would only copy a
            // field's value into the local.
            switch (type)
            {
                case Type.Shadow:
                    x = ref shadowX;
                    y = ref shadowY;
                    break;
                case Type.Cursor:
                    x = ref cursorX;
                    y = ref cursorY;
                    break;
                case Type.Effect:
                    x = ref effectX;
                    y = ref effectY;
                    break;
                case Type.PopUp:
                    x = ref popUpX;
                    y = ref popUpY;
                    break;
                case Type.Inspiration:
                    x = ref inspirationX;
                    y = ref inspirationY;
                    break;
                case Type.PopUpBottom:
                    x = ref popUpBottomX;
                    y = ref popUpBottomY;
                    break;
                case Type.Damage:
                    x = ref damageX;
                    y = ref damageY;
                    break;
                case Type.Parameter:
                    x = ref parameterX;
                    y = ref parameterY;
                    break;
                case Type.OverDrive:
                    x = ref overDriveX;
                    y = ref overDriveY;
                    break;
            }
            // Set(Type.Cursor, Axis.Y, 60) changes cursorY alone; cursorX keeps its value.
            if (axis == Axis.X)
                x = value;
            else if (axis == Axis.Y)
                y = value;
        }
    }
}
