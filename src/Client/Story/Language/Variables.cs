/*
 * Keeps the values that one run of a script works with, in a dictionary by name. A value enters
 * through CreateVariable, which fixes its type, and changes through SetVariable, which holds it to
 * that type. Find answers null for an unknown name, while GetVariable and SetVariable throw, which
 * ends the scene.
 */
namespace Orvane.Storyloom;

/// <summary>A named value of a script. Its type is fixed when it is declared.</summary>
public sealed class Variable(string name, object value, Variable.Type type, bool isReserved = false)
{
    public enum Type
    {
        FLOAT,
        BOOL,
        STRING,
        INT,
        UNKNOWN,
    }

    public readonly string name = name;
    public readonly Type type = type;
    public readonly bool isReserved = isReserved;
    public object value = value;

    /// <summary>The value as texts show it.</summary>
    public string Text => value is float number ? number.ToString("G7") : $"{value}";

    /// <summary>
    /// Compares the exact runtime type and converts nothing: the int 3 does not match a FLOAT
    /// variable. Null, a double or another object counts as UNKNOWN.
    /// </summary>
    public static bool MatchType(Variable variable, object? value) =>
        variable.type
        == value switch
        {
            int => Type.INT,
            float => Type.FLOAT,
            bool => Type.BOOL,
            string => Type.STRING,
            _ => Type.UNKNOWN,
        };

    public override string ToString() => $"VarClass(varName={name}, varValue={Text}, varType={type}, isReserved={isReserved})";
}

/// <summary>The variables of one run of a script.</summary>
public sealed class Variables
{
    /// <summary>The answer that the player chose last, from 0.</summary>
    public const string SELECTION = "_SELECTION";
    public const string USERNAME = "_USERNAME";

    /// <summary>
    /// The reserved entries exist before the first line runs, so they can be set without being
    /// declared.
    /// </summary>
    readonly Dictionary<string, Variable> variables = new()
    {
        [SELECTION] = new(SELECTION, 0, Variable.Type.INT, isReserved: true),
        [USERNAME] = new(USERNAME, "Default User Name", Variable.Type.STRING, isReserved: true),
    };

    public Variable? Find(string name) => variables.GetValueOrDefault(name);

    public bool IsVariableReserved(string name) => Find(name) is { isReserved: true };

    public void CreateVariable(string name, object value, Variable.Type varType)
    {
        // TryAdd would refuse a reserved name too; asking first gives the script writer the more
        // exact message.
        if (IsVariableReserved(name))
            throw new StoryloomException($"[ScriptVM] \"{name}\" is reserved");
        if (!variables.TryAdd(name, new Variable(name, value, varType)))
            throw new StoryloomException($"[CommandParameter] Variable({name}) was already declared");
    }

    public Variable GetVariable(string name) =>
        Find(name) ?? throw new StoryloomException($"[EXTERNAL] Variable not found!! FieldName: {name}");

    public void SetVariable(string fieldName, object value)
    {
        // Reserved variables may be set here, within their type: _SELECTION takes the int 2 but
        // throws on the text "2".
        var variable = Find(fieldName) ?? throw new StoryloomException($"Registry::SetVariable\n{fieldName} not found");
        if (!Variable.MatchType(variable, value))
            throw new StoryloomException($"Registry::SetVariable\n Type Mismatch\n{fieldName} : {variable.type} :: {value}");
        variable.value = value;
    }
}
